using System.Numerics;
using BattleSystem;
using Host;
using Qel.Shared;
using static HudLooks;

/// <summary>In a boss's panel, in place of his name: his greatest skill, which fills up until it strikes, or the shield that must be
/// broken, with the seconds that are left.</summary>
public class uBossDeadline : QelScenelet, ILook
{
    public const float Height = 36;

    // How long a full bar is seen.
    private const float Stays = 0.3f;

    // So much of it at most is gained or lost in a second.
    private const float Runs = 1.2f;

    // In its last second it beats, so often and so much larger.
    private const float LastMoment = 1, Beats = 4, Swells = 0.35f;

    // A shield cracks at each line.
    private const int Steps = 3;

    private const float IconSize = 34, SecondsWidth = 60;
    private const int DelayedText = 60200100;

    // What delays a skill jolts its bar, which keeps cracks as long as that lasts: where they are, in shares of its length, and in degrees.
    private const float JoltTime = 0.4f, JoltsBy = 7, Jolts = 3, CrackThick = 3;
    private static readonly (float At, float Turn)[] cracks =
        [(0.1f, 24), (0.14f, -30), (0.36f, -18), (0.63f, 28), (0.67f, -34), (0.88f, 16)];

    private static readonly Color threat = Color.Hex("FF7A2A"), alarm = Color.Hex("FF1F2E");

    [Set] private SceneObject all_ = null!, steps_ = null!, cracks_ = null!;
    [Set] private Image icon_ = null!, alarm_ = null!;
    [Set] private UIProgressbar threat_ = null!, held_ = null!, shield_ = null!;
    [Set] private QelText name_ = null!, seconds_ = null!;

    private int shown, read;
    private float goesIn;
    private bool isHeld;

    /// <summary>What gives it its place.</summary>
    [Set] public CanvasGroup Replaces = null!;

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject place);
        all_ = Layer(place, nameof(all_));
        alarm_ = Plate(all_, nameof(alarm_), "gauge-fill", -2);
        var groove = Plate(all_, "groove", "gauge").SceneObject;
        groove.Fill(all_, IconSize, 3, SecondsWidth, 3);
        threat_ = Bar(groove, nameof(threat_), threat);
        held_ = Bar(groove, nameof(held_), Color.Hex("8C8798"));
        shield_ = Bar(groove, nameof(shield_), Color.Hex("4FA8E8"));
        steps_ = Layer(groove, nameof(steps_), 3);
        for (int i = 1; i < Steps; i++) Line(steps_, $"step{i}", i / (float)Steps);
        cracks_ = Layer(groove, nameof(cracks_), 3);
        foreach (var (at, turn) in cracks) Line(cracks_, $"crack{at}", at).LocalAngles = new(0, 0, turn);
        name_ = Looks.Edge(Words(groove, nameof(name_), 20, Color.White), 4);
        seconds_ = Looks.Edge(Words(all_, nameof(seconds_), 30, Theme.Gold), 5);
        seconds_.At(Alignment.MiddleRight, 0, 0, SecondsWidth, Height);
        icon_ = Icon(all_, nameof(icon_)).At(Alignment.MiddleLeft, 0, 0, IconSize, IconSize);
        all_.SetActive(false);
        return look;

        static UIRect Line(SceneObject place, string name, float at)
        {
            var line = Plate(place, name, "gauge-fill");
            (line.Rect.AnchorMin, line.Rect.AnchorMax) = (new(at, 0), new(at, 1));
            (line.Rect.SizeDelta, line.Rect.AnchoredPosition, line.Color) = (new(CrackThick, 0), default, Theme.Ink);
            return line.Rect;
        }
    }

    protected override void OnFrame()
    {
        var boss = BattleMonster.BoosMonster;
        bool lives = boss != null && boss.IsLive && boss.SceneObject.ActiveInHierarchy;
        if (lives && boss!.AISequence != null && boss.BattleStatus.FindShield() is { } shield)
            Show(shield.SkillInfo.SkillTable, shield.Left, shield.LifeTime, isShield: true);
        else if (lives && boss!.GreatestStrikesIn is { } seconds && (seconds < BattleMonster.Announced || shown != 0 && boss.IsDelayed))
        {
            var greatest = SkillTable.table_.FindData(boss.UnitTable!.ActSkill);
            Show(greatest, MathF.Max(0, 1 - seconds / BattleMonster.Announced), seconds, isShield: false, boss.IsDelayed);
        }
        else if (shown != 0)
        {
            // Unless it has been broken off.
            if (threat_.SceneObject.ActiveSelf && boss is not { GreatestStrikesIn: not null }) threat_.Value = 1;
            if ((goesIn -= QelTime.DeltaTime) <= 0 || !lives) Hide();
        }
    }

    protected override void OnDisabled() => Hide();

    /// <param name="isDelayed">Something holds the boss for longer than his skill needs to get ready.</param>
    internal void Show(SkillTable? skill, float length, float seconds, bool isShield, bool isDelayed = false)
    {
        if (skill is null) return;
        bool isNew = shown != skill.Index;
        if (isNew || isHeld != isDelayed)
        {
            isHeld = isDelayed;
            held_.Show(isHeld);
            cracks_.SetActive(isHeld);
            if (isHeld) StartTask(During(JoltTime, Jolt));
            (shown, read) = (skill.Index, -1);
            name_.text = isHeld ? DelayedText.zorSystemString() : skill.SkillName.zorLevelString();
            if (UIManager.GetUI(eUIType.battle_mainUI) is { Icon: { } icons })
                icons.At(skill.SkillIconFolder).Get(skill.Picture(), icon_);
            threat_.Show(!isShield);
            shield_.Show(isShield);
            steps_.SetActive(isShield);
            all_.SetActive(true);
            Replaces.Alpha = 0;
        }
        goesIn = isShield ? 0 : Stays;
        var bar = isShield ? shield_ : threat_;
        // It never jumps, whatever holds him or lets him go.
        float step = Runs * QelTime.DeltaTime;
        bar.Value = isNew ? length : Math.Clamp(length, bar.Value - step, bar.Value + step);
        held_.Value = bar.Value;
        Beat(isShield || isHeld ? LastMoment : seconds);
        int tenths = isShield ? 10 * (int)MathF.Ceiling(seconds) : (int)MathF.Ceiling(10 * MathF.Max(seconds, 0));
        if (tenths == read) return;
        read = tenths;
        seconds_.text = isShield ? $"{tenths / 10}" : $"{tenths / 10f:0.0}";
    }

    private void Jolt(float share) =>
        all_.Rect.AnchoredPosition = new(JoltsBy * (1 - share) * MathF.Sin(share * Jolts * MathF.Tau), 0);

    private void Beat(float seconds)
    {
        bool isLast = seconds < LastMoment;
        float beat = isLast ? (1 + MathF.Cos(seconds * Beats * MathF.Tau)) / 2 : 0;
        alarm_.Color = alarm with { A = beat };
        threat_.SetProgressColor(isLast ? Color.Lerp(alarm, Color.White, beat / 2) : threat);
        seconds_.Color = isLast ? Color.Lerp(alarm, Color.White, beat) : Theme.Gold;
        seconds_.Transform.LocalScale = new(1 + Swells * beat, 1 + Swells * beat, 1);
    }

    private void Hide()
    {
        shown = 0;
        all_.SetActive(false);
        Replaces.Alpha = 1;
    }
}
