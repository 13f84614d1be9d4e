namespace CommonGameModule.Debugger;

/// <summary>The console's window of functions that features offer to developers: a button for each, and one text that all of them get.</summary>
public sealed class DebugCostomControl : ScrollableDebuggerWindowBase
{
    private const string GMWindowPath = "GM";
    private const float SpaceBetween = 5;

    // What stands above the list, from the window's upper edge.
    private const float RoomAbove = 245;
    private const float LeastRoom = 200;

    private static string inputText = "1";

    private readonly List<DebugCostomControlData> functions = [];
    private Vector2 listScrollPosition;
    private bool isOffered;

    /// <summary>That of the game that runs.</summary>
    public static DebugCostomControl I => PerGame<DebugCostomControl>.Instance;

    /// <summary>Offers a function until the game ends; nothing happens in a build for players. One that cannot use the text fails, which is logged.</summary>
    /// <param name="name">What stands behind "·" are the names of its arguments.</param>
    public static void AddFunction(string name, Action<string> run)
    {
        if (GlobalData.IsReleaseVersion || DebuggerSystem.I is not { } console)
            return;
        I.Offer(console);
        if (I.Find(run) is null)
            I.functions.Add(new DebugCostomControlData(name, run));
        else
            Log.Error("当前已经注册过 " + run.Method.Name);
    }

    /// <summary>Renames a function that was added.</summary>
    public static void SetFunName(Action<string> run, string name)
    {
        if (I.Find(run) is { } function)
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
        // The text stays in sight while the list is scrolled.
        using (Gui.Scroll(ref listScrollPosition, size: new GuiSize(Height: Math.Max(LeastRoom, DebuggerSystem.I!.WindowRect.Height - RoomAbove))))
            DrawList();
    }

    private void DrawList()
    {
        // One of them may end the game, and with it the list.
        for (var i = 0; i < functions.Count; i++)
        {
            if (Gui.Button(functions[i].FunctionName))
                Run(functions[i]);
            Gui.Space(SpaceBetween);
        }
    }

    private static void Run(DebugCostomControlData function)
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

    private DebugCostomControlData? Find(Action<string> run) => functions.Find(function => function.FunctionCallBack == run);

    private void Offer(DebuggerSystem console)
    {
        if (isOffered)
            return;
        isOffered = true;
        // A game that was left before it ran has not taken its own away.
        console.UnregisterDebuggerWindow(GMWindowPath);
        console.RegisterDebuggerWindow(GMWindowPath, this);
        MsgDispatcher.AddEventListener(GlobalEventType.ExitGame, OnExitGame);
    }

    private void OnExitGame(object?[]? args)
    {
        isOffered = false;
        functions.Clear();
        MsgDispatcher.RemoveEventListener(GlobalEventType.ExitGame, OnExitGame);
        DebuggerSystem.I?.UnregisterDebuggerWindow(GMWindowPath);
    }
}
