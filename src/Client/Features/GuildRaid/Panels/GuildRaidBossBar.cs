using Host;
using Qel.Logics;
using QelNotify;
using static Kit;
using TimeEvent = QelNotify.TimeEvent;

/// <summary>Across the boss's picture while the guild's raid runs: its time, and how much of his health the guild has taken.</summary>
public class GuildRaidBossBar : QelScenelet, ILook
{
    [Ui] private QelText time_, bossHp_;
    [Ui] private Image bossHpBar_;

    Box ILook.Look() => Column(
        Row(Picture("hourglass", 24), Value(out time_).Tint(Theme.Gold)).Tight().Center(),
        Health(out bossHpBar_, out bossHp_)).Tight().On("glass").Pad(12, 8);

    public static Box Health(out Image bar, out QelText amount) =>
        Filling(out bar, Color.Hex("D9483B"), "bossHpBar_").Height(32).Over(Value(out amount, name: "bossHp_").Center().Edged().Width(380));

    public static void ShowHealth(Image bar, QelText amount)
    {
        var (damage, hp) = (GuildRaid.instance.ShownDamage, GuildRaid.instance.Boss.MaxHP);
        if (hp < 1) QelDebug.Log("<color=red>Boss Hp is 0!</color>");
        else (amount.text, bar.Fill) = ($"{Utill.GetNumericString(damage)} / {Utill.GetNumericString(hp)}", (float)damage / hp);
    }

    protected override void OnEnabled()
    {
        Refresh();
        Listen<TimeEvent>(OnTimeEvent);
        Listen<GuildRaidEvent>(_ => Refresh());
    }

    protected override void OnDisabled() => ListenNoMore();

    private void OnTimeEvent(TimeEvent tick)
    {
        if (tick.interval == 1) Refresh();
    }

    private void Refresh()
    {
        time_.text = GuildRaidActions.PhaseLine();
        ShowHealth(bossHpBar_, bossHp_);
    }
}
