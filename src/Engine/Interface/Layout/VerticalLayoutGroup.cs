namespace Pavik.Engine;

/// <summary>Places the children from the top down.</summary>
public sealed class VerticalLayoutGroup() : LinearLayoutGroup(direction: 1);
