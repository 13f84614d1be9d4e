namespace Ferrox;

/// <summary>Called when the countdown or deadline with this id has been reached.</summary>
public delegate void CompleteHandler(int id);
