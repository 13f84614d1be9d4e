namespace CommonGameModule.Debugger;

/// <summary>A function for developers: the text on its button, and the code that gets the typed text.</summary>
internal sealed class DebugCostomControlData(string functionName, Action<string> functionCallBack)
{
    public string FunctionName { get; set; } = functionName;

    public Action<string> FunctionCallBack { get; } = functionCallBack;
}
