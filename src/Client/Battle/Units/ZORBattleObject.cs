using BattleSystem;
using Host;

/// <summary>A battle unit as the player sees it.</summary>
[Pending("battle units")]
public class ZORBattleObject : ZORObject
{
    public long heroId;
    public ModelData? modelData;
    public BattleObjectTimeScaler? objectTimeScaler_;

    public BattleActor? BattleActor { get; set; }

    [Pending("battle units")]
    public virtual int HP
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("battle units")]
    public virtual int MaxHP
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("battle units")]
    public virtual float EffectScale
    {
        get
        {
            Pending.Note();
            return 1;
        }
    }

    [Pending("battle units")]
    public virtual float TimeScale
    {
        get
        {
            Pending.Note();
            return 1;
        }
    }

    [Pending("battle units")]
    public virtual float DeltaTime
    {
        get
        {
            Pending.Note();
            return QelTime.DeltaTime;
        }
    }

    [Pending("battle units")]
    public bool IsMyMainHero
    {
        get
        {
            Pending.Note();
            return default;
        }
    }

    [Pending("battle units")]
    public bool IsTeam(BattleActor.Team team)
    {
        Pending.Note();
        return default;
    }
}
