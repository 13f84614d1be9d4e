namespace Pavik.Engine;

/// <summary>
/// Joins all colliders on and below its object into one body. They don't collide with each other,
/// and the components of this object are told about the contacts of all of them.
/// </summary>
public sealed class Body2D : Component;
