/** In the system of the back end's punch points. */
export interface Position {
  lng: number;
  lat: number;
}

export interface Place extends Position {
  name: string;
  address: string;
}

export interface PlacesHost {
  /** What is known at and around a position, the nearest first. */
  placesAround(position: Position): Promise<Place[]>;
  /** Within the city, when one is given. Rejects when the search can't be made. */
  searchLocationByAmap(keyword: string, city: string): Promise<Place[]>;
}
