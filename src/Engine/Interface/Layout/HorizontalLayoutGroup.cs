namespace Pavik.Engine;

/// <summary>Places the children from left to right.</summary>
public sealed class HorizontalLayoutGroup() : LinearLayoutGroup(direction: 0);
