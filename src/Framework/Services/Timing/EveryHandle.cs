namespace Ferrox;

/// <summary>Called repeatedly by the timer with this id. "remaining" is the time until its deadline, in the unit of the timer (seconds, minutes or milliseconds); 0 if it has no deadline.</summary>
public delegate void EveryHandle(int id, int remaining);
