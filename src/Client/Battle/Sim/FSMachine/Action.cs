namespace FSMachine;

/// <summary>One state of a machine.</summary>
public abstract class Action(int id)
{
    private float accumUpdateTime;
    private int pauseCount;

    public int Id { get; } = id;
    public Machine Machine { get; private set; } = null!;

    /// <summary>Seconds since the state was entered, without its pauses.</summary>
    public float progressTime { get; set; }

    /// <summary>Seconds between two updates; 0 for every frame. Entering clears it, so a state sets it in <see cref="OnEnter"/>.</summary>
    public float UpdateTime { get; set; }

    /// <summary>The state has nothing left to do and gets no more updates.</summary>
    public bool Complete { get; set; }

    /// <summary>Pauses nest: each true wants a false of its own.</summary>
    public bool Pause
    {
        get => pauseCount > 0;
        set
        {
            if (value)
            {
                if (++pauseCount == 1) OnPause();
            }
            else if (pauseCount > 0 && --pauseCount == 0)
            {
                OnResume();
            }
        }
    }

    public abstract bool CanExecute();
    public virtual void OnInit() { }

    /// <summary>False makes the state complete at once.</summary>
    public abstract bool OnEnter(object? data);
    public abstract void OnLeave();
    public abstract void OnUpdate(float deltaTime);

    /// <summary>Whether this state gives way to another. A forced change asks too, but doesn't heed the answer.</summary>
    public abstract bool OnTransaction(int id, bool force);
    public virtual void OnRelease() { }

    /// <summary>Comes before <see cref="OnEnter"/>, for what a base class does for all that derive from it.</summary>
    public virtual void OnBaseEnter() { }
    public virtual void OnLateUpdate() { }
    public virtual void OnPause() { }
    public virtual void OnResume() { }
    public virtual void OnPrintLog() { }

    public static bool Setup(Action action, Machine machine)
    {
        action.Machine = machine;
        action.OnInit();
        return true;
    }

    public static void Enter(Action action, object? data)
    {
        action.progressTime = action.UpdateTime = action.accumUpdateTime = 0;
        action.pauseCount = 0;
        action.OnBaseEnter();
        action.Complete = !action.OnEnter(data);
    }

    public static void Leave(Action action)
    {
        action.OnLeave();
        action.pauseCount = 0;
    }

    public static void Release(Action action) => action.OnRelease();

    public static bool Transaction(Action action, Action next, bool force) =>
        next.CanExecute() && (action.OnTransaction(next.Id, force) || force);

    public static void Update(Action? action, float deltaTime)
    {
        if (action == null || action.Complete || action.pauseCount > 0) return;
        action.progressTime += deltaTime;
        if (action.UpdateTime != 0)
        {
            action.accumUpdateTime += deltaTime;
            if (action.accumUpdateTime < action.UpdateTime) return;
            action.accumUpdateTime -= action.UpdateTime;
        }
        action.OnUpdate(deltaTime);
    }

    public static void LateUpdate(Action? action) => action?.OnLateUpdate();
}
