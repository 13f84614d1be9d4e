namespace Proj_pavik;

/// <summary>A row of the table "MyAudioInfo".</summary>
public sealed class MyAudioInfo : ConfigRow;
