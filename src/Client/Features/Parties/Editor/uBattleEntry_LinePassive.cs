/*
 * Shows the passive skills of one line at a time in a single shared panel. A ClickLinePassive
 * message stores the dungeon type, preset and line in fields, and Init reads them to fetch the
 * bonuses, place the panel and fill its rows. The panel closes on a touch, and also when Init
 * finds no bonuses.
 */
using Host;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>The passive skills of a line in one panel for all lines. It answers the same message as the editor's panels, so a window has
/// one or the other.</summary>
public class uBattleEntry_LinePassive : QelScenelet, ILook
{
    private const int TitleText = 1180001;

    [Ui] private QelText title_;
    [Ui] private SceneObject object_;
    [Ui] private List<uBattleEntry_FormationSkillInfo> slotList_;
    [Ui] private StackLayout bg_;

    private DungeonType dungeonType_;
    private int presetIndex_;
    private BattleArrayLine showType_ = BattleArrayLine.Front;

    /// <summary>
    /// Reads and sets the inner panel only; this widget itself stays active and goes on listening
    /// while the panel is closed.
    /// </summary>
    public bool IsActive { get => object_.ActiveSelf; set => object_.SetActive(value); }

    Box ILook.Look() => Layers(Column([Heading(out title_), .. Several(out slotList_, LineBonus.MaxSlotCount)])
        .On("tooltip").Padded().Width(440).Hug().OnClick(OnClose).As(out object_)).As(out bg_);

    protected override void OnEnabled()
    {
        Listen<ClickLinePassive>(OnClickLinePassive);
        // The panel starts closed each time the widget is enabled and waits for a message.
        OnClose();
    }

    protected override void OnDisabled() => ListenNoMore();

    private void OnClickLinePassive(ClickLinePassive message)
    {
        (dungeonType_, presetIndex_, showType_) = (message.dungeonType, message.presetIndex, message.formationType);
        Init();
    }

    /// <summary>
    /// Takes everything from the fields, so calling it without a message shows the last line again,
    /// or Front if none has come yet.
    /// </summary>
    public void Init()
    {
        var bonuses = LineBonus.Of(dungeonType_, presetIndex_, showType_);
        // Only visibility depends on this. Title and rows are still updated when there are no
        // bonuses, which leaves all rows hidden.
        IsActive = bonuses.Count > 0;
        bg_.ChildAlignment = showType_ switch
        {
            BattleArrayLine.Front => Alignment.MiddleRight,
            BattleArrayLine.Back => Alignment.MiddleLeft,
            _ => Alignment.MiddleCenter,
        };
        title_.text = string.Format(null, TitleText.zorSystemString(), PartyWidget.LineText(showType_).zorSystemString());
        foreach (var (i, slot) in slotList_.Index())
        {
            slot.SceneObject.SetActive(i < bonuses.Count);
            if (i < bonuses.Count) slot.Init(bonuses[i]);
        }
    }

    public void OnClose() => IsActive = false;
}

[Template("uis/kor/lobby/battle_formation_skillinfo")]
public class uBattleEntry_FormationSkillInfo : QelScenelet, ILook, ISample
{
    private const int FromHeroText = 1180003;

    [Ui] private QelText title_, statusName_, value_;

    Box ILook.Look() => Row(Note(out title_).Grow(), Label(out statusName_), Value(out value_).Tint(Theme.Gold)).Height(30);

    /// <summary>
    /// Falls back to index -1 when there is no formation skill for the front line, so the sample
    /// can still be built.
    /// </summary>
    void ISample.Fill() => Init(new(Qel.Helpers.SkillHelper.GetFormationSkillHitTable(BattleArrayLine.Front)?.Index ?? -1, 3, true, 0));

    public void Init(LineBonus skillInfo)
    {
        // A missing Hit blanks only the title; status name and value are written from the entry in
        // every case.
        title_.text = skillInfo.Hit is null ? ""
            : skillInfo.IsFormationSkill ? string.Format(null, LineBonus.FormationSkillText.zorSystemString(), "")
            : string.Format(null, FromHeroText.zorSystemString(), skillInfo.UnitName, "");
        (statusName_.text, value_.text) = (skillInfo.StatusName, skillInfo.Value);
    }
}
