using BattleSystem;
using Host;
using Qel.Shared;
using static HudLooks;

/// <summary>Below a boss's bar: his greatest skill, which fills up until it strikes, or the shield that must be broken, with the seconds
/// that are left.</summary>
public class uBossDeadline : QelScenelet, ILook
{
    public const float Width = 330, Height = 27;

    // So many seconds before a skill strikes; and how long a full bar is seen.
    private const float Warns = 4, Stays = 0.3f;

    // A shield cracks at each line.
    private const int Steps = 3;

    private const float IconSize = 26, SecondsWidth = 40;
    private const int HeldText = 60200100;

    [Set] private SceneObject all_ = null!, steps_ = null!;
    [Set] private Image icon_ = null!;
    [Set] private UIProgressbar threat_ = null!, held_ = null!, shield_ = null!;
    [Set] private QelText name_ = null!, seconds_ = null!;

    private int shown, read;
    private float goesIn;
    private bool isHeld;

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject place).Width(Width).Height(Height);
        all_ = Layer(place, nameof(all_));
        float wide = Width - IconSize - SecondsWidth;
        var groove = Plate(all_, "groove", "gauge").At(Alignment.MiddleLeft, IconSize, 0, wide, Height - 5).SceneObject;
        threat_ = Bar(groove, nameof(threat_), Color.Hex("FF6A2A"));
        held_ = Bar(groove, nameof(held_), Color.Hex("8C8798"));
        shield_ = Bar(groove, nameof(shield_), Color.Hex("4FA8E8"));
        steps_ = Layer(groove, nameof(steps_));
        for (int i = 1; i < Steps; i++)
        {
            var line = Plate(steps_, $"step{i}", "gauge-fill").At(Alignment.MiddleLeft, wide * i / Steps - 1.5f, 0, 3, Height - 9);
            line.Color = Theme.Ink;
        }
        name_ = Looks.Edge(Words(groove, nameof(name_), 16, Color.White), 3);
        seconds_ = Looks.Edge(Words(all_, nameof(seconds_), 22, Theme.Gold), 4);
        seconds_.At(Alignment.MiddleRight, 0, 0, SecondsWidth, Height);
        icon_ = Icon(all_, nameof(icon_)).At(Alignment.MiddleLeft, 0, 0, IconSize, IconSize);
        all_.SetActive(false);
        return look;
    }

    protected override void OnFrame()
    {
        var boss = BattleMonster.BoosMonster;
        bool lives = boss != null && boss.IsLive && boss.SceneObject.ActiveInHierarchy;
        if (lives && boss!.AISequence != null && boss.BattleStatus.FindShield() is { } shield)
            Show(shield.SkillInfo.SkillTable, shield.Left, shield.LifeTime, isShield: true);
        else if (lives && boss!.IsThrown && threat_.SceneObject.ActiveInHierarchy) Hold();
        else if (lives && boss!.GreatestStrikesIn is { } seconds and < Warns)
            Show(SkillTable.table_.FindData(boss.UnitTable!.ActSkill), 1 - seconds / Warns, seconds, isShield: false);
        else if (shown != 0)
        {
            if (threat_.SceneObject.ActiveSelf) threat_.Value = 1;
            if ((goesIn -= QelTime.DeltaTime) <= 0 || !lives) Hide();
        }
    }

    protected override void OnDisabled() => Hide();

    internal void Show(SkillTable? skill, float length, float seconds, bool isShield)
    {
        if (skill is null) return;
        if (shown != skill.Index || isHeld)
        {
            isHeld = false;
            held_.Show(false);
            (shown, read) = (skill.Index, -1);
            name_.text = skill.SkillName.zorLevelString();
            if (UIManager.GetUI(eUIType.battle_mainUI) is { Icon: { } icons })
                icons.At(skill.SkillIconFolder).Get(skill.Picture(), icon_);
            threat_.Show(!isShield);
            shield_.Show(isShield);
            steps_.SetActive(isShield);
            all_.SetActive(true);
            BattleOverlays.Reads(all_.Rect, true);
        }
        goesIn = isShield ? 0 : Stays;
        (isShield ? shield_ : threat_).Value = length;
        int tenths = isShield ? 10 * (int)MathF.Ceiling(seconds) : (int)MathF.Ceiling(10 * MathF.Max(seconds, 0));
        if (tenths == read) return;
        read = tenths;
        seconds_.text = isShield ? $"{tenths / 10}" : $"{tenths / 10f:0.0}";
    }

    // Whoever is stunned prepares nothing, and what he was about to do may be broken off.
    private void Hold()
    {
        if (isHeld) return;
        isHeld = true;
        held_.Show(true);
        held_.Value = threat_.Value;
        name_.text = HeldText.zorSystemString();
        seconds_.text = "";
    }

    private void Hide()
    {
        shown = 0;
        all_.SetActive(false);
        BattleOverlays.Reads(all_.Rect, false);
    }
}
