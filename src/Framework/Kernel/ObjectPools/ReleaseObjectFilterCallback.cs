namespace Ferrox;

/// <summary>Chooses among the idle objects which ones go.</summary>
/// <param name="candidates">In the order of their registration; the callback may take some out.</param>
/// <param name="toReleaseCount">How many are wanted.</param>
/// <param name="expireTime">Those last used at this time or before have expired.</param>
public delegate LinkedList<T>? ReleaseObjectFilterCallback<T>(LinkedList<T> candidates, int toReleaseCount, DateTime expireTime) where T : ObjectBase;
