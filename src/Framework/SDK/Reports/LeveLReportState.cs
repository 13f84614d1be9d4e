namespace VexaSDK;

/// <summary>The state of a stage for the statistics.</summary>
public enum LeveLReportState
{
    LvNoStart = 0,

    /// <summary>The player has lost, but may still continue the stage.</summary>
    LvCanRevive = 1,

    /// <summary>The player has left the stage, but may still continue it.</summary>
    LvQuit = 2,

    LvRunning = 101,
    LvPause = 102,
}
