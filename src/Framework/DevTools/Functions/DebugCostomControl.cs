namespace CommonGameModule.Debugger;

/// <summary>The console's window "GM" with the functions that features offer to developers. Their buttons call them with the text in the text field.</summary>
public sealed class DebugCostomControl : ScrollableDebuggerWindowBase
{
    private const string GMWindowPath = "GM";
    private const float ButtonSpacing = 5;

    // The height of everything above the list, from the window's upper edge.
    private const float HeaderHeight = 245;
    private const float MinListHeight = 200;

    private static string inputText = "1";

    private readonly List<DebugCostomControlData> functions = [];
    private Vector2 listScrollPosition;
    private bool isWindowRegistered;

    /// <summary>The window of the running game.</summary>
    public static DebugCostomControl I => PerGame<DebugCostomControl>.Instance;

    /// <summary>Offers a function until the game ends; in a build for players this does nothing. Exceptions in the function are logged.</summary>
    /// <param name="name">The text on the button. The function's arguments are named behind "·".</param>
    public static void AddFunction(string name, Action<string> run)
    {
        if (GlobalData.IsReleaseVersion || DebuggerSystem.I is not { } console)
            return;
        I.RegisterWindow(console);
        if (I.FindFunction(run) is null)
            I.functions.Add(new DebugCostomControlData(name, run));
        else
            Log.Error("当前已经注册过 " + run.Method.Name);
    }

    /// <summary>Renames a function that was added.</summary>
    public static void SetFunName(Action<string> run, string name)
    {
        if (I.FindFunction(run) is { } function)
            function.FunctionName = name;
    }

    protected override void DrawWindowContent()
    {
        if (functions.Count == 0)
        {
            Gui.Space(Screen.Height / 2);
            Gui.Label("没有注册任何测试功能");
            return;
        }

        Gui.Label("输入对应的数值 多数据用空格分开");
        inputText = Gui.TextField(inputText);
        Gui.Label("选择测试功能");
        // Only the list of buttons scrolls, so that the text field above it stays visible.
        var listHeight = Math.Max(MinListHeight, DebuggerSystem.I!.WindowRect.Height - HeaderHeight);
        using (Gui.BeginScrollView(ref listScrollPosition, size: new GuiSize(Height: listHeight)))
            DrawFunctionList();
    }

    private void DrawFunctionList()
    {
        // Not a foreach, because a function may end the game, which empties the list during the loop.
        for (var i = 0; i < functions.Count; i++)
        {
            if (Gui.Button(functions[i].FunctionName))
                RunFunction(functions[i]);
            Gui.Space(ButtonSpacing);
        }
    }

    private static void RunFunction(DebugCostomControlData function)
    {
        try
        {
            function.FunctionCallBack(inputText);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"The developers' function '{function.FunctionName}' with '{inputText}'");
        }
    }

    private DebugCostomControlData? FindFunction(Action<string> run) => functions.Find(function => function.FunctionCallBack == run);

    private void RegisterWindow(DebuggerSystem console)
    {
        if (isWindowRegistered)
            return;
        isWindowRegistered = true;
        // If the last game ended without the event ExitGame, its window is still there.
        console.UnregisterDebuggerWindow(GMWindowPath);
        console.RegisterDebuggerWindow(GMWindowPath, this);
        MsgDispatcher.AddEventListener(GlobalEventType.ExitGame, OnExitGame);
    }

    private void OnExitGame(object?[]? args)
    {
        isWindowRegistered = false;
        functions.Clear();
        MsgDispatcher.RemoveEventListener(GlobalEventType.ExitGame, OnExitGame);
        DebuggerSystem.I?.UnregisterDebuggerWindow(GMWindowPath);
    }
}
