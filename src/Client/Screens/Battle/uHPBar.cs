using Host;

/// <summary>What the bars of units and of bosses have in common. Fills go from 0 to 1.</summary>
[Pending(Missing)]
public class uBaseHPBar : QelScenelet
{
    protected const string Missing = "HP bars";

    [Pending(Missing)]
    public virtual void SetHPProgressBar(float fill) => Pending.Note();

    [Pending(Missing)]
    public void SetSheildProgressBar(float fill) => Pending.Note();

    [Pending(Missing)]
    public void SetActiveHpKeepProgressBar(bool on) => Pending.Note();

    [Pending(Missing)]
    public void SetHpKeepProgressBar(float fill) => Pending.Note();
}

/// <summary>The bar above a unit.</summary>
[Pending(Missing)]
public class uHPBar : uBaseHPBar
{
    /// <summary>One from the default pool, under the interface's pool node; none where there is no interface.</summary>
    [Pending(Missing)]
    public static uHPBar? Take()
    {
        Pending.Note();
        return null;
    }

    [Pending(Missing)]
    public void Init(ZORBattleObject unit, bool isBoss) => Pending.Note();

    [Pending(Missing)]
    public void Release() => Pending.Note();

    [Pending(Missing)]
    public void ShowHP(bool show) => Pending.Note();

    [Pending(Missing)]
    public void SetHPImage() => Pending.Note();

    [Pending(Missing)]
    public void SetBossMark(bool isBoss) => Pending.Note();

    [Pending(Missing)]
    public void SetHealProgressBar(float fill) => Pending.Note();

    [Pending(Missing)]
    public void SetDotDamageProgressBar(float fill) => Pending.Note();
}

/// <summary>The bar of a boss at the top of the screen.</summary>
[Pending(Missing)]
public class uBossHPBar : uBaseHPBar
{
    public bool IsInfinityView { get; set; }

    [Pending(Missing)]
    public void SetHpValue(int hp, int maxHp) => Pending.Note();
}
