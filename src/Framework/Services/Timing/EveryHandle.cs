namespace Ferrox;

/// <summary>Told again and again; what remains until the id's deadline is in the unit of the calls, 0 without a deadline.</summary>
public delegate void EveryHandle(int id, int remaining);
