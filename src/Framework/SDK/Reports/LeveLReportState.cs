namespace VexaSDK;

/// <summary>Where a stage stands, as the statistics see it.</summary>
public enum LeveLReportState
{
    LvNoStart = 0,

    /// <summary>Lost, and it may go on.</summary>
    LvCanRevive = 1,

    /// <summary>Left, and it may go on.</summary>
    LvQuit = 2,

    LvRunning = 101,
    LvPause = 102,
}
