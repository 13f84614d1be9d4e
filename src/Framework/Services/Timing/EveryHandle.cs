namespace Ferrox;

/// <summary>Called repeatedly by the timer with this id.</summary>
/// <param name="remaining">The time until the timer's deadline, in the timer's unit (seconds, minutes or milliseconds); 0 if it has no deadline.</param>
public delegate void EveryHandle(int id, int remaining);
