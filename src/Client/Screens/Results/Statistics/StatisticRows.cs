/*
 * Draws the lines of the battle statistics for heroes, players and parties. Hero and player rows
 * derive from StatisticBarRow: their SetStatistic fills name and portrait and then calls Run,
 * which moves bar, percentage and number up from zero together. The party row has no bar and shows
 * a total beside the cards of its heroes. A click on a player or party row only broadcasts its id
 * and the wanted open state; IsOpen is set from outside.
 */
using System.Collections;
using Host;
using Qel.Logics;
using Qel.Shared;
using QelNotify;
using static Kit;

/// <summary>A line of the statistics whose bar and numbers run up to a share.</summary>
public abstract class StatisticBarRow : QelScenelet
{
    public const float ProgressTime = 0.5f, Height = 66;

    private static readonly Color share = Color.Hex("F2A32C");

    [Ui] protected QelText textValue_, textRate_;
    [Ui] protected Image progressRate_;
    [Ui] protected Transform transHeroIcon;
    [Ui] private Image? shine_;

    private uItemCard? itemCard_;
    /// <summary>
    /// Kept so that Run can stop the previous count before it starts another.
    /// </summary>
    private StepTask? running;

    /// <summary>The colour of the player's side, where two are compared.</summary>
    public Color BarColour { set => progressRate_.Color = value; }

    /// <summary>
    /// The card is made on first access and then reused, so portraits are replaced on it rather
    /// than stacked.
    /// </summary>
    public uItemCard ItemCard => itemCard_ != null ? itemCard_ : itemCard_ = uItemCard.CreateUI(transHeroIcon, uItemCard.Size.Small)!;

    protected Box Line(Box name, Box? more = null) => Parchment.Line(
        Card(out transHeroIcon, 56),
        Column(
                Row(name, Value(out textValue_).Right().Grow()),
                Row(Filling(out progressRate_, share).Height(16).Grow(), Label(out textRate_).Tint(Parchment.Faded).Right().Width(56))
                    .Height(20)
            )
            .Tight()
            .Center(),
        more).Pad(14, 4).Height(Height).Gilded(out shine_);

    /// <summary>The line of whoever leads.</summary>
    public void Shine(bool isBest) => shine_!.ShineFor(isBest ? 1 : 0);

    protected void ShowPortrait(int skin)
    {
        // The reset comes first, so that an unknown skin leaves an empty card and not the portrait
        // of whoever was shown before.
        ItemCard.SetOnlyIconReset();
        if (UnitSkinTable.table_.FindData(skin) is not { } row) return;
        ItemCard.SetHeroPortrait(row.Icon);
        var unit = UnitTable.GetData(row.Unit);
        ItemCard.SetTier(unit.Tier, unit.eSubType == SubType.Awake);
    }

    /// <param name="fraction">Not a number where nobody did anything.</param>
    protected void Run(float fraction, long value)
    {
        // Otherwise two tasks would write different values to the same bar and texts.
        StopTask(running);
        // A share of 0 out of 0 is not a number and would spoil the bar and the percentage, so it
        // counts as 0.
        running = StartTask(Progress(float.IsNaN(fraction) ? 0 : fraction, value));
    }

    private IEnumerator Progress(float fraction, long value)
    {
        // The time is capped at ProgressTime, so the last pass has passed at exactly 1 and writes
        // the full values before the task ends. For a fraction of 0.4 and a value of 1000, 0.25 s
        // gives a fill of 0.2, the text 20.0% and the number 500.
        for (float time = 0; ; time = MathF.Min(time + QelTime.DeltaTime, ProgressTime))
        {
            float passed = time / ProgressTime;
            // The number is multiplied as double because a float keeps only about seven digits:
            // 123456789 would end as 123456792.
            progressRate_.Fill = passed * fraction;
            (textRate_.text, textValue_.text) = ($"{passed * fraction * 100:F1}%", Utill.GetNumericString((long)((double)passed * value)));
            if (time >= ProgressTime) yield break;
            yield return null;
        }
    }
}

[Template("uis/kor/battle/statisticslot_hero")]
public class uBattleStatisticSlot_Hero : StatisticBarRow, ILook
{
    [Ui] private QelText textHeroName;

    Box ILook.Look() => Line(Label(out textHeroName));

    public static uBattleStatisticSlot_Hero Create(Transform parent) => UIManager.CreateUIObject<uBattleStatisticSlot_Hero>(parent)!;

    public void SetStatistic(BattleStatistic hero, float fraction, long value)
    {
        var unit = UnitTable.GetData(hero.Unit);
        textHeroName.text = unit.Name.zorLevelString();
        // A skin below 1 falls back on the unit's own.
        ShowPortrait(hero.Skin >= 1 ? hero.Skin : unit.Skin);
        Run(fraction, value);
    }

    public void SetStatistic(long heroId, int type, float fraction, long value)
    {
        // A hero that is not found leaves the row untouched, whereas a null hero given to the
        // overload below hides it.
        if (Qel.Logics.Hero.instance.GetHero(heroId) is { } hero) SetStatistic(hero, type, fraction, value);
    }

    public void SetStatistic(Qel.Objects.Hero? hero, int type, float fraction, long value)
    {
        // A negative type returns before anything changes, even whether the row is visible. Beyond
        // this test the type is not used; the caller has already picked fraction and value.
        if (type < 0) return;
        SceneObject.SetActive(hero is not null);
        if (hero is null) return;
        textHeroName.text = hero.GetName();
        uItemCardFunc.InitHero(ItemCard, hero, false);
        Run(fraction, value);
    }
}

[Template("uis/kor/battle/statisticslot_player")]
public class uBattleStatisticSlot_Player : StatisticBarRow, ILook
{
    [Ui] private QelText textUserName_, textUserLevel_;

    /// <summary>
    /// The id that a click sends; -1 until a player has been shown.
    /// </summary>
    private long userId_ = -1;

    /// <summary>Whether the player's heroes are listed below him.</summary>
    public bool IsOpen { get; set; }

    Box ILook.Look() => Line(Row(Note(out textUserLevel_), Label(out textUserName_)).Hug(), IconButton("list", OnClickOpen));

    public static uBattleStatisticSlot_Player Create(Transform parent) => UIManager.CreateUIObject<uBattleStatisticSlot_Player>(parent)!;

    public void SetStatistic(UserBattleStatistics? player, float fraction, long value)
    {
        SceneObject.SetActive(player is not null);
        if (player is null) return;
        (userId_, textUserName_.text, textUserLevel_.text) = (player.UserId, player.NickName.AsPlain(), $"Lv.{player.Level}");
        ShowPortrait(player.Image);
        Run(fraction, value);
    }

    public void OnClickOpen()
    {
        // The message asks for the opposite of the present state. TempInstance is one shared
        // object, so it is filled right before it is sent.
        BattleStatistics_PlayerSlot.TempInstance.Set(userId_, !IsOpen);
        BattleStatistics_PlayerSlot.TempInstance.BroadCast();
    }
}

[Template("uis/kor/battle/statisticslot_party")]
public class uBattleStatisticSlot_Party : QelScenelet, ILook
{
    public const int PartyHeroCount = 5;
    private const int ArenaTeamTexts = Texts.FirstTeam, RaidPartyTexts = Texts.FirstParty, NamedParties = 3, Won = 1, Lost = 2;

    [Ui] private QelText textPartyIndex_, textWinLose_, total_;
    [Ui] private List<Transform> transHeroIcon;
    [Ui] private ToggleBG toggleBG_;

    private readonly List<uItemCard> listItemCard_ = [];
    private int partyIndex_ = -1;

    /// <summary>Whether the party's heroes are listed below it.</summary>
    public bool IsOpen { get; set; }

    Box ILook.Look() => Parchment.Line(
        Column(Value(out textPartyIndex_), Label(out textWinLose_)).Flush().Left().Grow(),
        Row(Several(out transHeroIcon, PartyHeroCount, static (out place, _) => Card(out place, 60))).Tight().Hug(),
        Value(out total_).Right().Width(96),
        IconButton("none", OnClickOpen).Over(Either(out toggleBG_, Picture("minus", 26), Picture("plus", 26)).Size(26))).Height(76);

    public static uBattleStatisticSlot_Party Create(Transform parent) => UIManager.CreateUIObject<uBattleStatisticSlot_Party>(parent)!;

    /// <param name="type">The figure that stands beside its heroes.</param>
    public void SetStatistic(PartyBattleStatistics? party, BattleStatistic.Type type)
    {
        SceneObject.SetActive(party is not null);
        if (party is null) return;
        partyIndex_ = party.PartyIndex;
        total_.text = Utill.GetNumericString(party[type]);
        // The name is found by adding the index to the first text's number, so the texts for
        // indices 0 to 2 must be numbered in sequence. Index 1 in the grand arena gives FirstTeam
        // + 1; an index outside that range or another kind of dungeon gives 0.
        textPartyIndex_.SetSystemString(partyIndex_ is < 0 or >= NamedParties ? 0 : Dungeon.instance.BattleDungeonType switch
        {
            DungeonType.GrandArena => ArenaTeamTexts + partyIndex_,
            DungeonType.WorldRaid => RaidPartyTexts + partyIndex_,
            _ => 0,
        });
        textWinLose_.text = party.WinTeam switch
        {
            Won => $"<color=#1F69B0>{ResultTexts.VictoryText.zorSystemString()}</color>",
            Lost => $"<color=#B3202C>{ResultTexts.DefeatText.zorSystemString()}</color>",
            _ => "",
        };
        foreach (var (index, place) in transHeroIcon.Index())
        {
            // Cards are added in the order of their places, so index equals Count only when this
            // place has no card yet; later calls reuse it.
            if (index == listItemCard_.Count) listItemCard_.Add(uItemCard.CreateUI(place, uItemCard.Size.Small)!);
            listItemCard_[index].SceneObject.SetActive(true);
            // A party with fewer than five heroes gives the default value for the places left
            // over, and their cards stay active.
            uItemCardFunc.InitHero(listItemCard_[index], party.listHeroId.ElementAtOrDefault(index), false);
        }
    }

    public void SetToggleBG(bool isOpen) => toggleBG_.OnToggle(isOpen);

    public void OnClickOpen()
    {
        BattleStatistics_PartySlot.TempInstance.Set(partyIndex_, !IsOpen);
        BattleStatistics_PartySlot.TempInstance.BroadCast();
    }
}
