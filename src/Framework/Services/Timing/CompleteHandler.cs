namespace Ferrox;

/// <summary>Told when the countdown or deadline of that id is reached.</summary>
public delegate void CompleteHandler(int id);
