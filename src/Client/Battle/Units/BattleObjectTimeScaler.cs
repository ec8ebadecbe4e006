/// <summary>A unit's own clock: pauses, factors that multiply, and an override of them all.</summary>
public class BattleObjectTimeScaler
{
    /// <summary>
    /// May hold the same factor several times, once for each effect that set it.
    /// </summary>
    private readonly List<float> addedTimescales_ = [];
    /// <summary>
    /// One slot per event, where a new value replaces the old; 1 has no effect.
    /// </summary>
    private readonly float[] eventTimescales_ = [1, 1];
    /// <summary>
    /// The product of all factors, kept so that reading is cheap. CalcTmeScale has to run after any
    /// change to them.
    /// </summary>
    private float timeScale_ = 1;

    public ZORBattleObject? BattleObject { get; private set; }
    public int PauseCount { get; private set; }

    /// <summary>Holds in place of all factors, unless it is 1.</summary>
    public float ChangeTimeScale { get; set; } = 1;

    /// <summary>
    /// A pause beats the override, and the override beats the factors and the game's speed. With
    /// factors of 0.5 and a game speed of 2 the scale is 1; an override of 3 makes it 3.
    /// </summary>
    public float TimeScale => PauseCount == 0 && ChangeTimeScale != 1 ? ChangeTimeScale : OriginTimeScale;
    public float OriginTimeScale => PauseCount > 0 ? 0 : timeScale_ * QelTime.TimeScale;

    /// <summary>Without an override the game's speed counts twice in it.</summary>
    public float DeltaTime => QelTime.DeltaTime * TimeScale;

    public void SetOwner(ZORBattleObject unit)
    {
        BattleObject = unit;
        Init();
    }

    public void Init()
    {
        (ChangeTimeScale, PauseCount) = (1, 0);
        addedTimescales_.Clear();
        InitEventTimeScales();
        CalcTmeScale();
    }

    /// <summary>
    /// Changes only the slots; timeScale_ follows with CalcTmeScale, which Init calls next.
    /// </summary>
    public void InitEventTimeScales() => Array.Fill(eventTimescales_, 1);

    public void CalcTmeScale()
    {
        timeScale_ = 1;
        foreach (float factor in addedTimescales_) timeScale_ *= factor;
        foreach (float factor in eventTimescales_) timeScale_ *= factor;
    }

    /// <param name="scale">0 or less is a pause.</param>
    public void AddTimeScale(float scale)
    {
        if (scale <= 0) PauseCount++;
        else addedTimescales_.Add(scale);
        CalcTmeScale();
    }

    /// <summary>
    /// Needs the very value that was added, as factors are found by equality. One call ends one
    /// pause, so overlapping pauses last until the final one is removed; a surplus call stops at 0.
    /// </summary>
    public void RemoveTimeScale(float scale)
    {
        if (scale <= 0) PauseCount = Math.Max(PauseCount - 1, 0);
        else addedTimescales_.Remove(scale);
        CalcTmeScale();
    }

    public void SetEventTimeScale(float scale, int slot)
    {
        // As a uint a negative slot is huge, so this one check turns away both ends.
        if ((uint)slot >= eventTimescales_.Length) return;
        // A scale of 0 stops the unit without counting as a pause, so an override still gets
        // through.
        eventTimescales_[slot] = scale;
        CalcTmeScale();
    }

    public void ClearEventTimeScale(int slot) => SetEventTimeScale(1, slot);

    public void OnAddTimeScale(float scale) => AddTimeScale(scale);
    public void OnRemoveTimeScale(float scale) => RemoveTimeScale(scale);
    public void OnSetEventTimeScale(float scale, QelTime.TimeScaleEvent slot) => SetEventTimeScale(scale, (int)slot);
    public void OnClearEventTimeScale(QelTime.TimeScaleEvent slot) => ClearEventTimeScale((int)slot);
}
