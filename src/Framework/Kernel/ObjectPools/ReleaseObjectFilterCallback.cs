namespace Ferrox;

/// <summary>Chooses which idle objects of a pool are released.</summary>
/// <param name="candidates">The idle objects in the order of their registration. The callback may change this list.</param>
/// <param name="toReleaseCount">How many objects should be released.</param>
/// <param name="expireTime">Objects that were last used at this time or earlier have expired.</param>
public delegate LinkedList<T>? ReleaseObjectFilterCallback<T>(LinkedList<T> candidates, int toReleaseCount, DateTime expireTime) where T : ObjectBase;
