namespace VexaSDK.NewReport.JsonProperties;

/// <summary>A game runs for the first time on this device.</summary>
public sealed class start_first : NewReportJsonPropertiesBase;
