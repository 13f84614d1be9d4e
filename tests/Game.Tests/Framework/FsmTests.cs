/*
 * Checks state machines made by FsmManager: the order of state callbacks, the refusal of invalid
 * calls, and stored data. The recordedEvents list is itself the owner of the machines, so the
 * states reach it through fsm.Owner and log their callbacks there. A machine is created with its
 * states, started once with Start, then driven by the manager's Update until DestroyFsm. The tests
 * clear the list between phases so that each comparison covers one phase.
 */
namespace Pavik.Game.Tests;

public sealed class FsmTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly FsmManager manager = FerroxEntry.GetModule<FsmManager>();
    private readonly List<string> recordedEvents = [];

    public void Dispose() => game.Dispose();

    [Fact]
    public void AStateCanChangeToAnotherStateWhileBeingEntered()
    {
        var fsm = manager.CreateFsm(recordedEvents, [new First { SwitchesToSecond = true }, new Second()]);
        fsm.Start<First>();
        // Both states are initialised before the first is entered. First then changes state inside
        // its own OnEnter, so it is left before Start returns.
        Assert.Equal("First.init Second.init First.enter First.leave(False) Second.enter", string.Join(' ', recordedEvents));
        Assert.IsType<Second>(fsm.CurrentState);

        recordedEvents.Clear();
        manager.Update(0.25f, 1);
        // Event 7 is heard once, because Second subscribed twice and unsubscribed once. Event 8
        // has no handler and is ignored.
        fsm.FireEvent(this, 7, "hit");
        fsm.FireEvent(this, 8);
        // The state time adds up the first argument of Update, not the real time of 1.
        Assert.Equal(0.25f, fsm.CurrentStateTime);
        ((Second)fsm.CurrentState).Reenter(fsm);
        // Changing to the current state is a real change: it is left, entered again, and its time
        // starts from 0.
        Assert.Equal(0, fsm.CurrentStateTime);
        Assert.Equal("Second.update(0.25) hit Second.leave(False) Second.enter", string.Join(' ', recordedEvents));

        recordedEvents.Clear();
        Assert.True(manager.DestroyFsm(fsm));
        Assert.False(manager.DestroyFsm(fsm));
        // Only the current state is left, with isShutdown true, and then the states are destroyed
        // in the order they were given. The second DestroyFsm returns false and records nothing.
        Assert.Equal("Second.leave(True) First.destroy Second.destroy", string.Join(' ', recordedEvents));
        Assert.Equal((true, false, 0), (fsm.IsDestroyed, fsm.IsRunning, fsm.FsmStateCount));
    }

    [Fact]
    public void InvalidStateMachineCallsThrowDescriptiveErrors()
    {
        var owner = typeof(List<string>).FullName;
        var first = typeof(First).FullName;
        var fsm = manager.CreateFsm(recordedEvents, [new First()]);
        // Same owner type, but a different name, so this machine doesn't clash with the unnamed
        // one.
        manager.CreateFsm("named", recordedEvents, [new First()]);
        Assert.Equal(2, manager.Count);
        // The full type name of the owner is part of the identity, and a given name is appended
        // after a dot, as in the next message.
        AssertRefused($"Already exist FSM '{owner}'.", () => manager.CreateFsm(recordedEvents, [new First()]));
        AssertRefused($"FSM '{owner}.twice' state '{first}' is already exist.", () => manager.CreateFsm("twice", recordedEvents, [new First(), new First()]));
        AssertRefused("FSM states is invalid.", () => manager.CreateFsm("none", recordedEvents, []));
        // Before Start there is no current state that could receive an event.
        AssertRefused("Current state is invalid.", () => fsm.FireEvent(this, 1));
        AssertRefused($"FSM '{owner}' can not start state '{typeof(Second).FullName}' which is not exist.", fsm.Start<Second>);
        AssertRefused("Data name is invalid.", () => fsm.GetData(""));
        fsm.Start<First>();
        AssertRefused("FSM is running, can not start again.", fsm.Start<First>);
        // The refused second Start leaves the running state in place.
        Assert.IsType<First>(fsm.CurrentState);

        static void AssertRefused(string text, Action act) => Assert.Equal(text, Assert.Throws<FerroxException>(act).Message);
    }

    [Fact]
    public void AStateMachineKeepsDataUntilTheDataIsRemoved()
    {
        var fsm = manager.CreateFsm(recordedEvents, [new First()]);
        fsm.SetData("wave", new Variable<int> { Value = 3 });
        Assert.Equal(3, fsm.GetData<Variable<int>>("wave")!.Value);
        Assert.True(fsm.RemoveData("wave"));
        Assert.False(fsm.HasData("wave"));
    }

    /// <summary>
    /// Writes each callback into the owner's list under the name of the concrete class, so the
    /// subclasses add only what a test needs.
    /// </summary>
    private abstract class RecordingState : FsmState<List<string>>
    {
        protected override void OnInit(IFsm<List<string>> fsm) => fsm.Owner.Add(GetType().Name + ".init");

        protected override void OnEnter(IFsm<List<string>> fsm) => fsm.Owner.Add(GetType().Name + ".enter");

        protected override void OnUpdate(IFsm<List<string>> fsm, float elapsed, float realElapsed) => fsm.Owner.Add($"{GetType().Name}.update({elapsed})");

        protected override void OnLeave(IFsm<List<string>> fsm, bool isShutdown) => fsm.Owner.Add($"{GetType().Name}.leave({isShutdown})");

        protected override void OnDestroy(IFsm<List<string>> fsm)
        {
            base.OnDestroy(fsm);
            fsm.Owner.Add(GetType().Name + ".destroy");
        }
    }

    private sealed class First : RecordingState
    {
        /// <summary>
        /// Off by default, so that First stays the current state in the other tests.
        /// </summary>
        public bool SwitchesToSecond;

        protected override void OnEnter(IFsm<List<string>> fsm)
        {
            // Records the entry before the change of state. The other way round, "leave" would
            // appear ahead of "enter".
            base.OnEnter(fsm);
            if (SwitchesToSecond)
                ChangeState<Second>(fsm);
        }
    }

    private sealed class Second : RecordingState
    {
        /// <summary>
        /// Lets a test trigger ChangeState, which states inherit from FsmState, from outside the
        /// state.
        /// </summary>
        public void Reenter(IFsm<List<string>> fsm) => ChangeState<Second>(fsm);

        protected override void OnInit(IFsm<List<string>> fsm)
        {
            base.OnInit(fsm);
            FsmEventHandler<List<string>> twice = (_, _, data) => fsm.Owner.Add((string)data!);
            // Subscriptions are counted: two added and one removed leaves one call per event.
            SubscribeEvent(7, twice);
            SubscribeEvent(7, twice);
            UnsubscribeEvent(7, twice);
        }
    }
}
