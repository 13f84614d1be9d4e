namespace Proj_pavik;

/// <summary>The missions of a planet, to choose one.</summary>
public sealed class SelectMissionUI : Component;
