/*
 * Checks that the routines, per-frame calls and message listeners of a view end together with its
 * object. Cell starts them and writes their calls into a list, which a test reads after running
 * frames and sending both kinds of message. The theory ends the view in five ways, with its panel
 * shown or hidden, and does so in the middle of a frame's callbacks. The last test starts them on
 * a view that is already disposed.
 */
using System.Collections;
using CommonGameModule;
using CommonGameModule.PbClientMsg;

namespace Pavik.Game.Tests;

public sealed class ViewLifetimeTests : IDisposable
{
    private const string BeatEvent = "beat";

    /// <summary>
    /// Binding the cell anew counts as an ending too, because its routines and listeners belong to
    /// the object that it had before.
    /// </summary>
    private static readonly Dictionary<string, Action<Cell, SceneObject>> EndActions = new()
    {
        ["disposed"] = static (cell, _) => cell.Dispose(),
        ["destroyed"] = static (cell, _) => cell.gameObject.Destroy(),
        ["gone with its panel"] = static (_, panel) => panel.DestroyNow(),
        ["gone with its scene"] = static (_, _) => Runtime.Current.Scenes.OpenEmptyScene("next"),
        ["bound anew"] = static (cell, panel) => cell.Instantiate(CreateTemplate(), panel.Transform),
    };

    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    public static TheoryData<string, bool> Cases => new(EndActions.Keys.SelectMany(static end => (bool[])[true, false], static (end, isSeen) => (end, isSeen)));

    [Theory]
    [MemberData(nameof(Cases))]
    public void RoutinesAndListenersOfAViewEndWithItsObject(string end, bool isSeen)
    {
        var panel = new SceneObject("panel", hasRect: true);
        panel.SetActive(isSeen);
        var cell = new Cell();
        cell.Instantiate(CreateTemplate(), panel.Transform);
        var begun = cell.StartRoutineAndListeners();
        var endings = 0;
        cell.CallOnDestroy(() => endings++);
        game.RunFrames(2);
        SendEvents();
        Assert.Equal(0, endings);
        // Run executes the routine up to its first yield at once, which gives the first entry.
        // Each of the two frames then adds a step and a routine, and the two messages come last.
        Assert.Equal(["routine", "step", "routine", "step", "routine", "heard", "server heard"], begun);

        // Routines and listeners must also end if the object is destroyed while the callbacks of a frame are running.
        var isOver = false;
        // The handler stays registered and is called again in later frames, so isOver makes sure
        // that the view is ended once.
        UpdateManager.AddForceHandle(() =>
        {
            if (isOver)
                return;
            EndActions[end](cell, panel);
            isOver = true;
            begun.Clear();
            SendEvents();
        });
        game.RunFrames();
        // The routine may still run in the frame in which the view ends, but the per-frame call
        // and both listeners must already be silent.
        Assert.Empty(begun.Except(["routine"]));
        begun.Clear();
        SendEvents();
        game.RunFrames(2);
        Assert.Empty(begun);
        Assert.False(MsgDispatcher.HasEventListener(BeatEvent));
        Assert.Equal(1, endings);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void ADisposedViewStartsNoRoutinesOrListeners()
    {
        var cell = new Cell();
        cell.Instantiate(CreateTemplate(), new SceneObject("panel", hasRect: true).Transform);
        cell.Dispose();
        var begun = cell.StartRoutineAndListeners();
        SendEvents();
        game.RunFrames(2);
        Assert.Empty(begun);
        Assert.False(MsgDispatcher.HasEventListener(BeatEvent));
    }

    private static void SendEvents()
    {
        MsgDispatcher.SendMessage(BeatEvent);
        CommonMsgDispatcher.Dispatch(new SC_CHAT_MSG_NTF());
    }

    private static SceneObject CreateTemplate()
    {
        var template = SceneObject.CreateTemplate("cell", hasRect: true);
        template.AddComponent<UIOutlet>();
        return template;
    }

    private sealed class Cell : BaseItem
    {
        public List<string> StartRoutineAndListeners()
        {
            var calls = new List<string>();
            Listen(BeatEvent, _ => calls.Add("heard"));
            Listen<SC_CHAT_MSG_NTF>(_ => calls.Add("server heard"));
            CallEveryFrame(() => calls.Add("step"));
            Run(Repeat());
            return calls;

            IEnumerator Repeat()
            {
                while (true)
                {
                    calls.Add("routine");
                    yield return null;
                }
            }
        }
    }
}
