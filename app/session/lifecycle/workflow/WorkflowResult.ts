enum WorkflowResultType {
  Pass = 0,
  Fail = 1,
}

export class WorkflowResult {
  private constructor(
    readonly resultType: WorkflowResultType,
    private readonly error?: unknown,
  ) {}

  static Pass(): WorkflowResult {
    return new WorkflowResult(WorkflowResultType.Pass);
  }

  static Fail(error?: unknown): WorkflowResult {
    return new WorkflowResult(WorkflowResultType.Fail, error);
  }

  isSuccess(): boolean {
    return this.resultType === WorkflowResultType.Pass;
  }

  getError(): unknown {
    return this.error;
  }
}
