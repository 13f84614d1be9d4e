namespace Ferrox;

/// <summary>Runs waiting tasks on a few reusable agents, those of the highest priority first.</summary>
/// <remarks>Agents may add and remove tasks while the pool calls them.</remarks>
public sealed class TaskPool<T> where T : TaskBase
{
    private const float MaxIdleSeconds = 300;

    private readonly List<ITaskAgent<T>> freeAgents = [];
    private readonly List<ITaskAgent<T>> workingAgents = [];
    private readonly List<ITaskAgent<T>> agentsToUpdate = [];
    private readonly List<T> waitingTasks = [];

    /// <summary>The highest number of agents that the owner wants to add. The pool itself does not check this.</summary>
    public int Capacity { get; set; } = 20;

    /// <summary>Whether the pool is paused. Meanwhile, <see cref="Update"/> does nothing.</summary>
    public bool Paused { get; set; }

    public int TotalAgentCount => FreeAgentCount + WorkingAgentCount;

    public int FreeAgentCount => freeAgents.Count;

    public int WorkingAgentCount => workingAgents.Count;

    public int WaitingTaskCount => waitingTasks.Count;

    public void AddAgent(ITaskAgent<T> agent)
    {
        if (agent is null)
            throw new FerroxException("Task agent is invalid.");
        agent.Initialize();
        freeAgents.Add(agent);
    }

    /// <summary>Adds the task to the queue, behind all tasks with the same priority. It starts in the next update at the earliest.</summary>
    public void AddTask(T task) => waitingTasks.Insert(waitingTasks.FindLastIndex(other => other.Priority >= task.Priority) + 1, task);

    /// <summary>Removes the task, even if an agent is working on it. Returns false if there is no task with this id.</summary>
    public bool RemoveTask(int serialId)
    {
        if (FindWaitingTask(serialId) is { } waiting)
        {
            waitingTasks.Remove(waiting);
            waiting.Clear();
            return true;
        }

        if (FindWorkingAgent(serialId) is not { } agent)
            return false;
        FinishTask(agent);
        return true;
    }

    /// <summary>Removes all tasks. The agents are then free for new ones.</summary>
    public void RemoveAllTasks()
    {
        waitingTasks.ForEach(static task => task.Clear());
        waitingTasks.Clear();
        while (workingAgents.Count > 0)
            FinishTask(workingAgents[0]);
    }

    /// <summary>Changes the priority of a waiting task, and moves it behind all tasks with the same priority. Running tasks are not changed.</summary>
    public void ChangeTaskPriority(int serialId, int priority)
    {
        if (FindWaitingTask(serialId) is not { } task || task.Priority == priority)
            return;
        waitingTasks.Remove(task);
        task.Priority = priority;
        AddTask(task);
    }

    /// <summary>Whether a task with this id is waiting or running.</summary>
    public bool HaveDownTask(int serialId) => FindWorkingAgent(serialId) is not null || FindWaitingTask(serialId) is not null;

    /// <summary>Returns the states of all tasks, first those of the running ones, then those of the waiting ones.</summary>
    public TaskInfo[] GetAllTaskInfos() =>
    [
        .. workingAgents.Select(static agent => agent.Task!).Select(static task => GetTaskInfo(task, task.Done ? TaskStatus.Done : TaskStatus.Doing)),
        .. waitingTasks.Select(static task => GetTaskInfo(task, TaskStatus.Todo)),
    ];

    /// <summary>To be called once in each frame, with the frame's time in scaled and in real seconds.</summary>
    public void Update(float elapsed, float realElapsed)
    {
        if (Paused)
            return;
        UpdateWorkingAgents(elapsed, realElapsed);
        StartWaitingTasks();
        RemoveIdleAgents(elapsed);
    }

    public void Shutdown()
    {
        RemoveAllTasks();
        while (freeAgents.Count > 0)
            RemoveFreeAgent(freeAgents[0]);
    }

    private static TaskInfo GetTaskInfo(T task, TaskStatus status) => new(task.SerialId, task.Priority, status, task.Description);

    private T? FindWaitingTask(int serialId) => waitingTasks.Find(task => task.SerialId == serialId);

    private ITaskAgent<T>? FindWorkingAgent(int serialId) => workingAgents.Find(agent => agent.Task?.SerialId == serialId);

    private void UpdateWorkingAgents(float elapsed, float realElapsed)
    {
        agentsToUpdate.Clear();
        agentsToUpdate.AddRange(workingAgents);
        foreach (var agent in agentsToUpdate)
        {
            // The update of another agent may have removed this agent's task.
            if (!workingAgents.Contains(agent))
                continue;
            if (agent.Task is { Done: true })
                FinishTask(agent);
            else
                agent.Update(elapsed, realElapsed);
        }
    }

    private void StartWaitingTasks()
    {
        var next = 0;
        while (next < waitingTasks.Count && freeAgents.Count > 0)
        {
            var task = waitingTasks[next];
            var agent = freeAgents[0];
            freeAgents.RemoveAt(0);
            workingAgents.Add(agent);
            var status = agent.Start(task);

            // Looked up again, because Start may have moved the task in the queue or removed it.
            var place = waitingTasks.IndexOf(task);
            if (place < 0 || status != StartTaskStatus.CanResume)
                ReleaseAgent(agent);
            if (place < 0)
                continue;
            if (status == StartTaskStatus.HasToWait)
            {
                next = place + 1;
                continue;
            }

            next = place;
            waitingTasks.RemoveAt(place);
            if (status != StartTaskStatus.CanResume)
                task.Clear();
        }
    }

    private void RemoveIdleAgents(float elapsed)
    {
        foreach (var agent in freeAgents)
            agent.FreeWaitTimes += elapsed;
        while (freeAgents.Find(static agent => agent.FreeWaitTimes >= MaxIdleSeconds) is { } idle)
            RemoveFreeAgent(idle);
    }

    private void RemoveFreeAgent(ITaskAgent<T> freeAgent)
    {
        freeAgents.Remove(freeAgent);
        freeAgent.Shutdown();
    }

    private void FinishTask(ITaskAgent<T> agent)
    {
        var task = agent.Task;
        ReleaseAgent(agent);
        task?.Clear();
    }

    private void ReleaseAgent(ITaskAgent<T> agent)
    {
        if (!workingAgents.Remove(agent))
            return;
        agent.Reset();
        agent.FreeWaitTimes = 0;
        freeAgents.Add(agent);
    }
}
