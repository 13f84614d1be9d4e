namespace VexaSDK;

/// <summary>What the game was launched with, such as by a tap on a reminder; empty for what the platform leaves out.</summary>
public sealed record NotifyParams(string CM_TYPE, string CM_ACTION, string CM_DATAFIELD);
