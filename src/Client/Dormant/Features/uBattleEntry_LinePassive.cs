/*
 * Opens when a ClickLinePassive message names a dungeon type, a preset and a line. The handler
 * stores the three and calls Init, which reads the bonuses of that line afresh and fills one row
 * for each. A click on the panel closes it. Messages are heard only between OnEnabled and
 * OnDisabled, and each enabling starts with the panel closed.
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
    /// Switches the inner panel and not this scenelet, so it goes on listening while the panel is
    /// closed.
    /// </summary>
    public bool IsActive { get => object_.ActiveSelf; set => object_.SetActive(value); }

    Box ILook.Look() => Layers(Column([Heading(out title_), .. Several(out slotList_, LineBonus.MaxSlotCount)])
        .On("tooltip").Padded().Width(440).Hug().OnClick(OnClose).As(out object_)).As(out bg_);

    protected override void OnEnabled()
    {
        Listen<ClickLinePassive>(OnClickLinePassive);
        OnClose();
    }

    protected override void OnDisabled() => ListenNoMore();

    private void OnClickLinePassive(ClickLinePassive message)
    {
        (dungeonType_, presetIndex_, showType_) = (message.dungeonType, message.presetIndex, message.formationType);
        Init();
    }

    public void Init()
    {
        var bonuses = LineBonus.Of(dungeonType_, presetIndex_, showType_);
        // A line without bonuses closes the panel, even if it was open for another line.
        IsActive = bonuses.Count > 0;
        // Moves the panel within the layer that holds it: right for the front line, left for the
        // back line.
        bg_.ChildAlignment = showType_ switch
        {
            BattleArrayLine.Front => Alignment.MiddleRight,
            BattleArrayLine.Back => Alignment.MiddleLeft,
            _ => Alignment.MiddleCenter,
        };
        title_.text = string.Format(null, TitleText.zorSystemString(), PartyWidget.LineText(showType_).zorSystemString());
        foreach (var (i, slot) in slotList_.Index())
        {
            // The rows are made once, up to MaxSlotCount, and the spare ones are hidden. With two
            // bonuses, rows 0 and 1 are filled and the rest are off.
            slot.SceneObject.SetActive(i < bonuses.Count);
            if (i < bonuses.Count) slot.Init(bonuses[i]);
        }
    }

    public void OnClose() => IsActive = false;
}
