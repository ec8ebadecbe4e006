/*
 * Shows the damage of a guild raid battle, member by member and as a share of the boss's life.
 * ShowMembers receives the statistic lines, gives their sum to GuildDamageBar and hands one line
 * to each visible uBattleResult_GuildRaid_Slot. The bar reads the guild's earlier damage and the
 * boss's life from GuildRaid.instance, adds the new sum and draws the two as adjoining pieces.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>Who dealt how much to the guild's boss. One fight neither wins nor loses the raid, and pays nothing yet.</summary>
[Template("uis/kor/battle/guild_raid_result"), Window(eUIType.battle_GuildRaidResult)]
public partial class uBattleResult_GuildRaid : RaidResultWindow, ILook
{
    private const string OverText = "uBattleResult_HeroDungeon.title";

    [Ui] private List<uBattleResult_GuildRaid_Slot> scroll_;
    [Ui] private GuildDamageBar blow_;

    protected override IRaidLogic Logic => GuildRaid.instance;

    protected override eMainViewType View => eMainViewType.GuildRaidView;

    protected override bool IsJudged => false;

    /// <summary>
    /// Outcome gets the same plain heading for both of its cases, so victory and defeat look alike
    /// here.
    /// </summary>
    Box ILook.Look() => Sheet(
        Outcome(ResultHeading.Plain(OverText), ResultHeading.Plain(OverText)),
        [Widget(out blow_), .. Several(out scroll_, GuildRaid.MaxGuildRaidPartyMember)]
    );

    /// <summary>
    /// Neither isVictory nor rewards is used, since this window displays just damage.
    /// </summary>
    protected override void ShowMembers(List<RaidStatistic> lines, bool isVictory, Rewards? rewards)
    {
        blow_.Show(lines.Sum(static line => line.DamageValue));
        foreach (var (place, slot) in scroll_.Index())
        {
            // The slots are fixed in number: with two lines, places 0 and 1 are filled and the
            // remaining slots hidden. Lines beyond the last slot aren't displayed.
            if (!slot.ShowIf(place < lines.Count)) continue;
            var line = lines[place];
            slot.Init(line.Player.UserProfile, line.DamageValue, line.DamagePercent);
        }
    }
}

[Template("uis/kor/battle/battleresult_guild_raid_slot")]
public class uBattleResult_GuildRaid_Slot : QelScenelet, ILook
{
    [Ui] private PlayerFace transUserIcon_;
    [Ui] private QelText textLevel_, textName_, textDamage_;
    [Ui] private UIProgressbar progressDamage_;

    Box ILook.Look() => Strip(
        Widget(out transUserIcon_), Column(Value(out textName_), Note(out textLevel_)).Tight().Left().Width(160),
        Gauge(out progressDamage_), Heading(out textDamage_).Right().Width(130)).Width(688).Height(84);

    /// <summary>
    /// The bar takes percent as it comes, while the number beside it is the absolute damage.
    /// </summary>
    public void Init(UserProfile profile, long damage, float percent)
    {
        transUserIcon_.Show(profile.Image);
        (textLevel_.text, textName_.text) = (GuildWords.Level(profile.Level), profile.Nickname.AsPlain());
        (textDamage_.text, progressDamage_.Value) = (Utill.GetNumericString(damage), percent);
    }
}

/// <summary>What the guild has dealt its boss so far, and the piece that this battle has added.</summary>
public class GuildDamageBar : Component, ILook
{
    /// <summary>
    /// The least width of the new piece as a share of the whole bar, so that a small hit remains
    /// visible.
    /// </summary>
    private const float LeastPiece = 0.02f;

    [Ui] private Image before_, piece_;
    [Ui] private QelText amount_, gain_;

    Box ILook.Look() =>
        Column(
                Row(Note("uGuildRaid_Board.damage").Grow(), Title(out gain_).Right()),
                Layers(Place(new Box("before").As(out before_), new Box("piece").As(out piece_)))
                    .On("gauge")
                    .Pad(4)
                    .Height(34)
                    .Over(Value(out amount_).Center().Edged().Width(420))
            )
            .Flush();

    /// <summary>The guild's total doesn't include the player's own battle yet.</summary>
    public void Show(long damage)
    {
        // Earlier damage is kept between 0 and the boss's life. The inner Max matters for a
        // negative life, because Math.Clamp throws when its upper bound lies below the lower.
        long life = GuildRaid.instance.Boss.MaxHP, before = Math.Clamp(GuildRaid.instance.ShownDamage, 0, Math.Max(0, life));
        // Without a positive life the bar hides, which also keeps the divisions below from
        // dividing by zero.
        if (!this.ShowIf(life > 0)) return;
        // The total stops at the boss's life, but the gain label keeps the full damage: life 1000,
        // before 950 and damage 100 give 1000 / 1000 and +100.
        long now = Math.Min(life, before + damage);
        amount_.text = $"{Utill.GetNumericString(now)} / {Utill.GetNumericString(life)}";
        gain_.text = $"+{Utill.GetNumericString(damage)}";
        // A thin piece is widened to the left, so its right end stays true. Life 1000, before 500
        // and damage 5 give to = 0.505 and from = 0.485 instead of 0.5. Close to the start, from
        // stops at 0 and the piece may be narrower.
        float to = (float)now / life, from = Math.Max(0, Math.Min((float)before / life, to - LeastPiece));
        Fill(before_, Color.Hex("D9483B"), 0, from);
        Fill(piece_, Color.Hex("FFC04A"), from, to);
    }

    private static void Fill(Image part, Color colour, float from, float to)
    {
        (part.Color, part.LowerColor) = (colour, Color.Lerp(colour, Theme.Ink, 0.3f));
        var rect = part.SceneObject.Rect;
        // Fill comes before the anchors, so that the values set next are the ones that remain.
        rect.Fill();
        (rect.AnchorMin, rect.AnchorMax) = (new(from, 0), new(to, 1));
    }
}
