import { emptySplitApi } from 'app/foundation/emptySplitApi';
import { countGaps, isDefined, type WithGaps } from 'app/foundation/records';
import { ENTRIES } from 'app/schedule/state';
import type { OfCompany } from 'app/session/companies';
import { Api, cached } from 'app/session/server';
import { keyBy } from 'es-toolkit/array';
import type { CapacityScheduleDto } from './schedule/data/capacitySchedule';
import type {
  DailyCase,
  DailyCaseSurgeon,
  DailyConfiguration,
  DefaultRoomAssignment,
  EncounterAssignment,
  EncounterDetails,
  EncounterField,
  EncounterRole,
  EncounterStaffMemberDetails,
} from './types';

interface CapacityArgs extends OfCompany {
  dailyConfigurationKey: string;
  /** "YYYY-MM-DD" */
  date: string;
}

interface OfOwner extends OfCompany {
  /** The company is named by the entry that led here, and may be another than the selected one. */
  isCompanyOfEntry?: boolean;
}

export interface EncounterArgs extends OfOwner {
  encounterKey: string;
  dailyConfigurationKey?: string;
  /** As it came with the entry. */
  date?: string;
  quickLinkKey?: string;
  isOrganizationQuickLink?: boolean;
  /** With the patient's data. */
  phiEnabled: boolean;
}

interface EncounterStaffMemberArgs extends OfOwner {
  staffMemberKey: string;
  dailyConfigurationKey?: string;
  encounterKey: string;
  isNonStaff?: boolean;
  isOrganizationQuickLink?: boolean;
}

interface DailyCaseArgs extends OfCompany {
  dailyCaseKey: string;
  /** The quick link that led to it. Its company then decides what is shown. */
  linkKey?: string;
  phiEnabled: boolean;
}

/** A case is asked for each time it's looked at, and no patient's data stays behind. */
const FORGOTTEN = { keepUnusedDataFor: 0 } as const;

const ownerHeader = ({ companyKey, isCompanyOfEntry }: OfOwner) =>
  isCompanyOfEntry ? companyKey : undefined;

const capacityApi = emptySplitApi.enhanceEndpoints({ addTagTypes: [ENTRIES] }).injectEndpoints({
  endpoints: (build) => ({
    capacityGetCapacity: build.query<CapacityScheduleDto, CapacityArgs>({
      query: ({ companyKey, dailyConfigurationKey, date }) => ({
        url: '/capacitySchedule',
        params: {
          CompanyKey: companyKey,
          DailyConfigurationKey: dailyConfigurationKey,
          Date: date,
        },
      }),
      // As with all large lists: the store doesn't walk through it to freeze or compare it.
      transformResponse: (answer: CapacityScheduleDto) => Object.freeze(answer),
      structuralSharing: false,
      keepUnusedDataFor: 0,
      providesTags: [ENTRIES],
      extraOptions: { failureToldBy: 'caller', expects: { lists: ['staffMembers'] }, keepsGaps: 2 },
    }),
  }),
  overrideExisting: false,
});

const dailyApi = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    dailyConfigurations: build.query<WithGaps<DailyConfiguration>, OfCompany>({
      queryFn: ({ companyKey: CompanyKey }) =>
        cached(
          Api._getJson<(DailyConfiguration | null)[]>(
            'daily/fetchDailyConfigurations',
            { CompanyKey },
            { expects: 'list' },
          ),
          (configurations) =>
            countGaps(configurations, ({ DailyConfigurationKey }) => DailyConfigurationKey),
        ),
    }),
    /** Null once it is gone. */
    dailyEncounterDetails: build.query<EncounterDetails | null, EncounterArgs>({
      queryFn: ({ phiEnabled, isCompanyOfEntry, isOrganizationQuickLink = false, ...encounter }) =>
        cached(
          Api._getJson<EncounterAnswer>(
            'daily/getEncounterDetails',
            { ...encounter, isOrganizationQuickLink },
            {
              phiEnabled,
              overrideCompanyKey: ownerHeader({ ...encounter, isCompanyOfEntry }),
              expects: ['EncounterKey', 'Room'],
            },
          ),
          readEncounter,
        ),
      ...FORGOTTEN,
    }),
    /** Null when it doesn't exist. */
    dailyDefaultRoomAssignment: build.query<
      DefaultRoomAssignment | null,
      OfOwner & { roomAssignmentKey: string }
    >({
      queryFn: ({ roomAssignmentKey, ...owner }) =>
        cached(
          Api._getJson<DefaultRoomAssignment>(
            'daily/getDefaultRoomAssignment',
            { roomAssignmentKey, companyKey: owner.companyKey },
            { overrideCompanyKey: ownerHeader(owner), expects: { nullOr: ['Date'] } },
          ),
          (assignment) => (assignment?.Room ? assignment : null),
        ),
      ...FORGOTTEN,
    }),
    dailyEncounterStaffMember: build.query<
      EncounterStaffMemberDetails | null,
      EncounterStaffMemberArgs
    >({
      queryFn: ({
        isCompanyOfEntry,
        isNonStaff = false,
        isOrganizationQuickLink = false,
        ...person
      }) =>
        cached(
          Api._getJson<EncounterStaffMemberDetails>(
            'daily/fetchEncounterStaffMemberDetails',
            { ...person, isNonStaff, isOrganizationQuickLink },
            {
              overrideCompanyKey: ownerHeader({ ...person, isCompanyOfEntry }),
              expects: { lists: ['PhoneNumbers'] },
            },
          ),
          (details) => details,
        ),
      ...FORGOTTEN,
    }),

    /** Null once the assignment is no longer valid. */
    dailyCase: build.query<DailyCase | null, DailyCaseArgs>({
      queryFn: ({ companyKey: CompanyKey, dailyCaseKey: DailyCaseKey, linkKey, phiEnabled }) =>
        cached(
          Api._getJson<DailyCase>(
            'schedule/daily/case',
            { CompanyKey, DailyCaseKey, linkKey: linkKey || undefined },
            {
              phiEnabled: phiEnabled && !linkKey,
              overrideCompanyKey: linkKey ? CompanyKey : undefined,
              expects: ['DailyCaseKey', 'Date'],
            },
          ),
          (details) => details,
        ),
      ...FORGOTTEN,
    }),
    dailyCaseSurgeon: build.query<DailyCaseSurgeon | null, OfOwner & { dailyCaseKey: string }>({
      queryFn: ({ dailyCaseKey: DailyCaseKey, ...owner }) =>
        cached(
          Api._getJson<DailyCaseSurgeon>(
            'schedule/daily/surgeon',
            { DailyCaseKey, CompanyKey: owner.companyKey },
            { overrideCompanyKey: ownerHeader(owner), expects: ['SurgeonName'] },
          ),
          (surgeon) => surgeon,
        ),
      ...FORGOTTEN,
    }),
  }),
  overrideExisting: false,
});

export const { useCapacityGetCapacityQuery } = capacityApi;
export const {
  useDailyConfigurationsQuery,
  useDailyEncounterDetailsQuery,
  useDailyDefaultRoomAssignmentQuery,
  useDailyEncounterStaffMemberQuery,
  useDailyCaseQuery,
  useDailyCaseSurgeonQuery,
} = dailyApi;

type EncounterAnswer = Omit<EncounterDetails, 'Roles' | 'Assignments' | 'Fields'> & {
  Roles?: (EncounterRole | null)[] | null;
  Assignments?: (EncounterAssignment | null)[] | null;
  Fields?: (EncounterField | null)[] | null;
};

const readEncounter = (answer: EncounterAnswer | null): EncounterDetails | null =>
  answer && {
    ...answer,
    Roles: keyBy(countGaps(answer.Roles).items, ({ EncounterRoleKey }) => EncounterRoleKey),
    Assignments: countGaps(answer.Assignments, ({ EncounterRoleKey }) => EncounterRoleKey),
    Fields: countGaps(answer.Fields, ({ Name }) => isDefined(Name)),
  };
