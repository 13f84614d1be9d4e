namespace Pavik.Engine;

/// <summary>Makes one body of all colliders on and below its object: it is told of their contacts, and they do not meet each other.</summary>
public sealed class Body2D : Component;
