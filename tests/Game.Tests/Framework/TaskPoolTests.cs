/*
 * Checks the order in which TaskPool hands tasks to agents and what it does when they finish,
 * fail, are removed or stay idle. Work and Agent write their calls into the shared recordedEvents,
 * and the tests compare that text after calling Update by hand. An agent's answer from Start
 * decides the fate of its task, and the callbacks passed to AddAgents let a test act on the pool
 * in the middle of an update.
 */
using TaskStatus = Ferrox.TaskStatus;

namespace Pavik.Game.Tests;

public sealed class TaskPoolTests
{
    private readonly TaskPool<Work> pool = new();
    private readonly List<string> recordedEvents = [];

    [Fact]
    public void TasksRunByPriorityAndThenInTheirOrder()
    {
        AddTasks((1, 0), (2, 5), (3, 0), (4, 5));
        // Sorted by priority the tasks stand as 2, 4, 1, 3. Giving 1 the priority it has leaves it
        // before 3, while 4 drops to 0 and goes behind 3, which makes 2, 1, 3, 4.
        pool.ChangeTaskPriority(1, 0);
        pool.ChangeTaskPriority(4, 0);
        AddAgents(2, StartTaskStatus.CanResume);
        pool.Update(1, 1);
        Assert.Equal("start 2, start 1", TakeRecordedEvents());
        Assert.Equal(
            [(2, TaskStatus.Doing), (1, TaskStatus.Doing), (3, TaskStatus.Todo), (4, TaskStatus.Todo)],
            pool.GetAllTaskInfos().Select(task => (task.SerialId, task.Status)));
    }

    [Fact]
    public void AFinishedTasksAgentTakesTheNextTaskInTheNextUpdate()
    {
        AddTasks((1, 0), (2, 0));
        AddAgents(1, StartTaskStatus.CanResume, updated: task => task.Done = true);
        pool.Update(1, 1);
        // The task is marked as done during this update, but the pool acts on it in the next one
        // that isn't paused.
        pool.Update(1, 1);
        Assert.Equal("start 1, update 1", TakeRecordedEvents());
        pool.Paused = true;
        pool.Update(1, 1);
        pool.Paused = false;
        pool.Update(1, 1);
        Assert.Equal("reset 1, clear 1, start 2", TakeRecordedEvents());
    }

    /// <summary>
    /// HasToWait frees the agent and keeps the task waiting, so both remain. The other two results
    /// clear the task as well, which leaves none.
    /// </summary>
    [Theory]
    [InlineData(StartTaskStatus.HasToWait, "start 1, reset 1, start 2, reset 2", 2)]
    [InlineData(StartTaskStatus.UnknownError, "start 1, reset 1, clear 1, start 2, reset 2, clear 2", 0)]
    [InlineData(StartTaskStatus.Done, "start 1, reset 1, clear 1, start 2, reset 2, clear 2", 0)]
    public void AnAgentThatIsStillFreeGetsTheNextTaskInTheSameUpdate(StartTaskStatus status, string expected, int waiting)
    {
        AddTasks((1, 0), (2, 0));
        AddAgents(1, status);
        pool.Update(1, 1);
        Assert.Equal((expected, waiting, 1), (TakeRecordedEvents(), pool.WaitingTaskCount, pool.FreeAgentCount));
    }

    [Fact]
    public void TasksCanBeRemovedDuringAnUpdateOfThePool()
    {
        AddTasks((1, 0), (2, 0), (3, 0));
        // Task 3 is removed from within its own Start, so it is cleared before its agent is reset.
        // Task 1 removes 2 before the agent of 2 has its turn, so no "update 2" follows.
        AddAgents(3, StartTaskStatus.CanResume, started: task => RemoveTaskIf(task.SerialId == 3, 3), updated: task => RemoveTaskIf(task.SerialId == 1, 2));
        pool.Update(1, 1);
        Assert.Equal("start 1, start 2, start 3, clear 3, reset 3", TakeRecordedEvents());
        pool.Update(1, 1);
        Assert.Equal("update 1, reset 2, clear 2", TakeRecordedEvents());
        Assert.False(pool.RemoveTask(2));

        void RemoveTaskIf(bool isTime, int serialId)
        {
            if (isTime)
                pool.RemoveTask(serialId);
        }
    }

    [Fact]
    public void IdleAgentsAreRemovedAfterFiveMinutes()
    {
        AddTasks((1, 0));
        AddAgents(2, StartTaskStatus.CanResume);
        pool.Update(299, 0);
        Assert.Equal(2, pool.TotalAgentCount);
        // This brings the sum to 300 seconds. The idle agent goes, and the one at work stays
        // however long its task takes.
        pool.Update(1, 0);
        Assert.Equal((1, 1), (pool.TotalAgentCount, pool.WorkingAgentCount));
        AddTasks((2, 0));
        TakeRecordedEvents();
        pool.Shutdown();
        // Waiting tasks are cleared before those at work, and one "shutdown" is told because one
        // agent is left.
        Assert.Equal(("clear 2, reset 1, clear 1, shutdown", 0), (TakeRecordedEvents(), pool.TotalAgentCount));
    }

    private void AddTasks(params (int Id, int Priority)[] tasks)
    {
        foreach (var (id, priority) in tasks)
        {
            var task = new Work(recordedEvents);
            task.Initialize(id, priority, null);
            pool.AddTask(task);
        }
    }

    private void AddAgents(int count, StartTaskStatus status, Action<Work>? started = null, Action<Work>? updated = null)
    {
        for (var i = 0; i < count; i++)
            pool.AddAgent(new Agent(recordedEvents, status, started, updated));
    }

    /// <summary>
    /// Empties the list as it reads, so each check sees just the events since the previous one.
    /// </summary>
    private string TakeRecordedEvents()
    {
        var text = string.Join(", ", recordedEvents);
        recordedEvents.Clear();
        return text;
    }

    private sealed class Work(List<string> told) : TaskBase
    {
        public override void Clear()
        {
            // The ID is read before base.Clear, which may reset it.
            told.Add($"clear {SerialId}");
            base.Clear();
        }
    }

    private sealed class Agent(List<string> told, StartTaskStatus status, Action<Work>? started, Action<Work>? updated) : ITaskAgent<Work>
    {
        /// <summary>
        /// A copy of the ID, because the task may already be cleared when Reset is called.
        /// </summary>
        private int serialId;

        public float FreeWaitTimes { get; set; }

        public Work? Task { get; private set; }

        public void Initialize() { }

        public StartTaskStatus Start(Work task)
        {
            (Task, serialId) = (task, task.SerialId);
            told.Add($"start {serialId}");
            // Runs inside the pool's update, before the pool learns the result of Start.
            started?.Invoke(task);
            return status;
        }

        public void Update(float elapsed, float realElapsed)
        {
            told.Add($"update {serialId}");
            updated?.Invoke(Task!);
        }

        public void Reset()
        {
            told.Add($"reset {serialId}");
            Task = null;
        }

        public void Shutdown() => told.Add("shutdown");
    }
}
