namespace CommonGameModule.Debugger;

/// <summary>A developers' function: what its button says, and what gets the typed text.</summary>
internal sealed class DebugCostomControlData(string functionName, Action<string> functionCallBack)
{
    public string FunctionName { get; set; } = functionName;

    public Action<string> FunctionCallBack { get; } = functionCallBack;
}
