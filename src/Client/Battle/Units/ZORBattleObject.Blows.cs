using BattleSystem;
using Host;

// A body shows one blow at a time, so that it can be made out under many.
public partial class ZORBattleObject
{
    // What a shot scatters and the flash of its hit belong together.
    private const float OneBlow = 0.1f, BlowFade = 0.06f, FaintBlow = 0.4f;

    private readonly List<Glint> blow = [];
    private ZORBattleObject? striker;
    private float struckAt;

    /// <summary>To be called before the effect appears. What an earlier blow has left on this body goes.</summary>
    public void ShowBlow(Glint effect, ZORBattleObject? by)
    {
        if (by != striker || Clock.Time - struckAt > OneBlow)
        {
            foreach (var old in blow)
                if (old != null && old.Struck == this) old.StopSmoothly(BlowFade);
            blow.Clear();
            (striker, struckAt) = (by, Clock.Time);
        }
        effect.Struck = this;
        if (by is { BearsSign: false } && DamagePlotter.instance is { ShowsSkill: true }) effect.Strength = FaintBlow;
        blow.Add(effect);
    }
}
