namespace VexaSDK;

/// <summary>The parameters with which the game was launched, for example by a tap on a reminder. Parameters that the platform leaves out are empty.</summary>
public sealed record NotifyParams(string CM_TYPE, string CM_ACTION, string CM_DATAFIELD);
