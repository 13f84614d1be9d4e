namespace Proj_pavik;

/// <summary>Something that the player has done: how much, of what, and how far that has grown.</summary>
/// <param name="Id">None when the event is about nothing in particular.</param>
/// <param name="Grade">The level or star that it has now.</param>
internal readonly record struct PlayFact(int Amount, int? Id, int Rare = 0, int Grade = 0);
