/*
 * Opens a tooltip with the passive skills that reach a line when a ClickLinePassive message
 * arrives. The outer widget hides its panels and then shows the one for the message's line; that
 * panel asks LineBonus for the entries and fills one row for each. Listening lasts from OnEnabled
 * to OnDisabled.
 */
using Host;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>A panel for each line, which lists the heroes' passive skills that reach it.</summary>
public class uBattleEntry_Formation_LinePassive : QelScenelet, ILook
{
    [Ui] private List<uBattleEntry_Formation_LinePassiveInfo> linePassiveList_;

    Box ILook.Look() => Layers([.. Several(out linePassiveList_, PartyRules.Lines.Count).Select(static panel => panel.Hug().Hidden())]);

    protected override void OnEnabled() => Listen<ClickLinePassive>(OnClickLinePassive);

    protected override void OnDisabled() => ListenNoMore();

    public void Init() => linePassiveList_.ForEach(static panel => panel.Hide());

    private void OnClickLinePassive(ClickLinePassive message)
    {
        Init();
        // The line's distance from Front is the panel's index, so Front opens panel 0. The lines
        // therefore need consecutive values, with Front the lowest.
        linePassiveList_[message.formationType - BattleArrayLine.Front]
            .Show(message.dungeonType, message.presetIndex, message.formationType);
    }
}

public class uBattleEntry_Formation_LinePassiveInfo : QelScenelet, ILook
{
    [Ui] private QelText formationTypeText_;
    [Ui] private List<uBattleEntry_Formation_LinePassiveSlot> slotList_;

    Box ILook.Look() =>
        Column([
                Row(Heading(out formationTypeText_).Grow(), IconButton("close", OnClose)),
                Divider(),
                .. Several(out slotList_, LineBonus.MaxSlotCount),
            ])
            .On("tooltip")
            .Padded()
            .Width(440)
            .OnClick(OnClose);

    public void Show(DungeonType dungeonType, int presetIndex, BattleArrayLine lineType)
    {
        var bonuses = LineBonus.Of(dungeonType, presetIndex, lineType);
        // A line without bonuses opens nothing: the panel stays hidden, as the caller has just
        // hidden them all.
        if (bonuses.Count == 0) return;
        SceneObject.SetActive(true);
        formationTypeText_.text = PartyWidget.LineText(lineType).zorSystemString();
        foreach (var (i, slot) in slotList_.Index())
        {
            // Rows are reused, so the spare ones have to be switched off: with 3 bonuses, rows 0
            // to 2 show and the rest hide.
            slot.SceneObject.SetActive(i < bonuses.Count);
            if (i < bonuses.Count) slot.Init(bonuses[i]);
        }
    }

    public void Hide() => SceneObject.SetActive(false);
    public void OnClose() => Hide();
}

public class uBattleEntry_Formation_LinePassiveSlot : QelScenelet, ILook
{
    [Ui] private QelText heroName_, status_;

    Box ILook.Look() => Row(Label(out heroName_).Grow(), Label(out status_).Right()).Height(28);

    public void Init(LineBonus entry)
    {
        // An entry without a Hit blanks both texts, yet its row stays visible and keeps its
        // height.
        bool empty = entry.Hit is null;
        heroName_.text =
            empty ? ""
            : entry.IsFormationSkill ? string.Format(null, LineBonus.FormationSkillText.zorSystemString(), "")
            : entry.UnitName;
        status_.text = empty ? "" : $"{entry.StatusName} <color=#cda274>{entry.Value}</color>";
    }
}
