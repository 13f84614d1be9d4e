namespace Proj_pavik;

/// <summary>What a place has of an item for the player; what is better comes later.</summary>
public enum SourceState
{
    /// <summary>Nothing, or nothing more.</summary>
    Empty,

    /// <summary>Nothing more today.</summary>
    Tomorrow,

    Open,

    /// <summary>It waits there, and only has to be taken.</summary>
    Waiting,
}
