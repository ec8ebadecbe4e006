using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>Who dealt how much to the guild's boss. One fight neither wins nor loses the raid, and pays nothing yet.</summary>
[Template("uis/kor/battle/guild_raid_result")]
public partial class uBattleResult_GuildRaid : RaidResultWindow, ILook
{
    private const string OverText = "uBattleResult_HeroDungeon.title";

    [Ui] private List<uBattleResult_GuildRaid_Slot> scroll_;

    protected override IRaidLogic Logic => GuildRaid.instance;

    protected override eMainViewType View => eMainViewType.GuildRaidView;

    protected override bool IsJudged => false;

    Box ILook.Look() => Sheet(
        Outcome(Triumph.Calm(OverText), Triumph.Calm(OverText)),
        Several(out scroll_, GuildRaid.MaxGuildRaidPartyMember)
    );

    protected override void ShowMembers(List<RaidStatistic> lines, bool isVictory, Rewards? rewards)
    {
        foreach (var (place, slot) in scroll_.Index())
            if (slot.ShowIf(place < lines.Count))
                slot.Init(lines[place].Player.UserProfile, lines[place].DamageValue, lines[place].DamagePercent);
    }
}

[Template("uis/kor/battle/battleresult_guild_raid_slot")]
public class uBattleResult_GuildRaid_Slot : QelScenelet, ILook
{
    [Ui] private PlayerFace transUserIcon_;
    [Ui] private QelText textLevel_, textName_, textDamage_;
    [Ui] private UIProgressbar progressDamage_;

    Box ILook.Look() => Strip(
        Widget(out transUserIcon_), Column(Value(out textName_), Note(out textLevel_)).Tight().Left().Width(190),
        Gauge(out progressDamage_), Heading(out textDamage_).Right().Width(130)).Width(688).Height(92);

    public void Init(UserProfile profile, long damage, float percent)
    {
        transUserIcon_.Show(profile.Image);
        (textLevel_.text, textName_.text) = (GuildWords.Level(profile.Level), profile.Nickname.AsPlain());
        (textDamage_.text, progressDamage_.Value) = (Utill.GetNumericString(damage), percent);
    }
}
