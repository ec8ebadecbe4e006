using Host;
using Qel;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>A floor of the tower in the entry window, with the rules that it sets for the party.</summary>
[Template("uis/kor/lobby/battle_entry_infinity")]
[EntryPanel(DungeonType.Infinity)]
public partial class uBattleEntry_Infinity : StagePanel, ILook
{
    private const int maxStage = DungeonRules.StagesInChapter;
    private const int NotYetText = 60060025, DoneText = 60060026, ClimbQuestion = 1680, ClimbingRules = 15, RulesText = 3525;
    private const int PowerRule = 3, GenderRule = 4, TierRule = 5;

    [Ui] private Button prevDungeon_, nextDungeon_;
    [Ui] private RuleMarks rules_;

    private DungeonEntryRegulationTable Regulation => DungeonEntryRegulationTable.GetData(dungeonIndex_);

    private bool IsEntrance => dungeonIndex_ == Dungeon.GetNextInfinity();

    Box ILook.Look() =>
        Frame(
            Row(Column(Note(StagePanel.RulesTitle), Widget(out rules_)).Tight().Left().Grow(), IconButton("help", OnConditionInfo)),
            before: IconButton("back", OnPrevDungeon).As(out prevDungeon_),
            after: IconButton("next", OnNextDungeon).As(out nextDungeon_)
        );

    public override void Init(DungeonType dungeonType, int dungeonIndex)
    {
        Dungeon.instance.SetDungeonReady(dungeonIndex_ = dungeonIndex, false);
        int floor = Common.GetDungeonStage(dungeonIndex);
        Show(Stage, $"{floor} / {maxStage}", StageTexts.Name(dungeonIndex), limit: Regulation.LimitBattlePoint);
        (prevDungeon_.Interactable, nextDungeon_.Interactable) = (floor > 1, floor < maxStage);
        SetNeedConditions();
        SetEnterButton(
            IsEntrance,
            IsEntrance,
            IsEntrance ? null : dungeonIndex <= Qel.Logics.User.instance.LastClearInfinity ? "StagePanel.done" : "StagePanel.closed"
        );
        CheckContinuous();
    }

    public List<bool> CheckLimitedHeroCount() =>
        Party.instance.GetParty(DungeonType.Infinity) is { } party
            ? Regulation.Check(
                party.GetHeroesCount(),
                party.BattlePoint,
                Members(DungeonType.Infinity).ConvertAll(static hero => (hero.UnitTable, hero.SkinTable))
            )
            : [.. new bool[TierRule + 1]];

    public bool CheckEntryRegulation() =>
        !CheckLimitedHeroCount().Contains(false)
        && RuleMarks.Classes(Regulation.Classes(), Members(DungeonType.Infinity)).All(static rule => rule.IsKept);

    public void OnConditionInfo() => ExplainRules(RulesText);

    public void OnPrevDungeon() => Init(DungeonType.Infinity, dungeonIndex_ - 1);

    public void OnNextDungeon() => Init(DungeonType.Infinity, dungeonIndex_ + 1);

    public override void OnGameStart()
    {
        if (!CheckEntryRegulation())
            Dialog.Tell(RuleMarks.BrokenText);
        else if (!IsEntrance)
            Dialog.Note(dungeonIndex_ <= Qel.Logics.User.instance.LastClearInfinity ? DoneText : NotYetText);
        else
            EntryStart.CheckParty(DungeonType.Infinity, EntryStart.ReqGameStart);
    }

    public override void OnContinuousBattle()
    {
        if (!CheckEntryRegulation() || !IsEntrance)
        {
            // The start says what is in the way.
            OnGameStart();
            return;
        }
        uPopupCommon.OpenUI(PopupType.ConfirmMulti, ClimbQuestion, static confirmed =>
        {
            if (!confirmed) return;
            ContinuousBattle.instance.SaveCondition(ClimbingRules);
            ContinuousBattle.instance.StartContinuousBattle();
        });
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Listen<BattleEntry>(OnBattleEntry);
    }

    private void SetNeedConditions()
    {
        var (row, kept) = (Regulation, CheckLimitedHeroCount());
        List<RuleMarks.Rule> rules =
        [
            .. row.LineLimit.Select(
                (count, line) => new RuleMarks.Rule(
                    CommonSprites.GetLimitedHeroCountImage(line, count),
                    kept[line],
                    $"{PartyWidget.LineText(BattleArrayLine.Front + line).zorSystemString()} ({count})",
                    $"{count}"
                )
            ),
        ];
        rules.AddRange(RuleMarks.Classes(row.Classes(), Members(DungeonType.Infinity)));
        if (!kept[PowerRule]) rules.Add(new(Theme.Icon("sword"), false, Texts.BattlePower.zorSystemString()));
        if (row.eSexType != SexType.None)
        {
            string who = Captions.Of($"{nameof(RuleMarks)}.{row.eSexType}");
            rules.Add(new(CommonSprites.GetGenerTypeImage(row.eSexType), kept[GenderRule], who));
        }
        if (row.TierRestriction != EntryRules.AnyTier)
        {
            string tier = Qel.Helpers.ItemHelper.GetItemTierText(row.TierRestriction);
            rules.Add(
                new(
                    CommonSprites.GetTierRestrictionImage(row.TierRestriction),
                    kept[TierRule],
                    string.Format(Captions.Of($"{nameof(RuleMarks)}.tier"), tier),
                    tier
                )
            );
        }
        if (row.SkillRestriction) rules.Add(new(Theme.Icon("lock"), true, ""));
        ShowRules(rules_, rules);
    }

    private void CheckContinuous()
    {
        if (!Flag.IsOn(eFlag.continuousBattle)) return;
        if (CheckEntryRegulation())
        {
            StartTask(ContinuousBattle.instance.CoContinuousBattleLobby(EntryStart.RepeatWait, OnGameStart));
            return;
        }
        Dialog.Tell(RuleMarks.BrokenText);
        ContinuousBattle.instance.ContinuousBattleFlagOnOff(false);
    }

    private void OnBattleEntry(BattleEntry message)
    {
        if (message.Notify == BattleEntry.eNotify.SelectPartySet && dungeonIndex_ != 0) SetNeedConditions();
    }
}
