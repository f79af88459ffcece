import { isRegistered, type Registered, type RouteParams } from 'app/session/place';

/** A screen or navigator of the app, or a name that stands for one. A misspelt one doesn't compile. */
export type RouteName = Registered['name'] | 'SelectCompany' | 'Messages';

/** For a name that is made of others: not every stack has every screen. */
export const isRouteName = (name: string): name is RouteName => isRegistered(name);

/** One that is open keeps those that it isn't given. A name known only at run time may come with anything. */
type ParamsOf<Name extends RouteName> = [Name] extends [keyof RouteParams]
  ? Partial<RouteParams[Name]>
  : object;

type KeyOf<Params> = Params extends unknown ? keyof Params : never;

/** In place of "keyof" and the name of a type. */
type Listed<Keys> = `${Keys & string}`;

/** Nothing is one: the compiler's message says by it which screen doesn't take the parameter, and what it takes. */
interface NotTakenBy<_Screen, _Takes> {
  [isChecked]: never;
}

/** What is given has to be known to the screen, also in a record that was put together before. */
export type Known<Name extends RouteName, Given> = RouteName extends Name
  ? Given
  : {
      [Key in keyof Given]?: Key extends KeyOf<ParamsOf<Name>>
        ? ParamsOf<Name>[Key]
        : NotTakenBy<Name, Listed<KeyOf<ParamsOf<Name>>>>;
    };

declare const isChecked: unique symbol;

/** Only `destination` makes one: a record that was written by hand could hold anything. */
export interface Destination {
  screen: RouteName;
  params: object;
  [isChecked]: true;
}

/** For a table of what leads where: `navigate` gets it later, and can't check it any more. */
export const destination = <Name extends RouteName, Given extends object>(
  screen: Name,
  params: Known<Name, Given>,
): Destination => ({ screen, params }) as Destination;
