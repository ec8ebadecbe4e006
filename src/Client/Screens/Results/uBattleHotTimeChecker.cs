/*
 * Shows a mark for each bonus time in force, and the whole row only after a Normal stage with at
 * least one: Look builds a hidden mark per kind, and Init, called later, asks the event logic
 * which of them to show.
 */
using Host;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>Says which bonus times held for a stage of the story.</summary>
public class uBattleHotTimeChecker : Component, ILook
{
    private static readonly EventData[] kinds = [EventData.HotTimeGold, EventData.HotTimeExp];

    [Ui] private SceneObject hotTimeObj;
    [Ui] private List<uBattleResult_EventChecker> checkList;

    Box ILook.Look()
    {
        var marks = Several(out checkList, kinds.Length);
        // Each mark must know its kind before its Init, which takes both the text and the
        // visibility from it.
        for (int i = 0; i < kinds.Length; i++) checkList[i].checkType = kinds[i];
        return Row(Row(marks).Hug().As(out hotTimeObj).Hidden());
    }

    public void Init()
    {
        hotTimeObj.SetActive(
            Dungeon.instance.BattleDungeonType == DungeonType.Normal && kinds.Any(Qel.Logics.Event.instance.GetEventChecker)
        );
        if (hotTimeObj.ActiveSelf) checkList.ForEach(static mark => mark.Init());
    }
}

public class uBattleResult_EventChecker : Component, ILook
{
    private const int GoldText = 1428, ExpText = 1429;

    [Set] public EventData checkType;
    [Ui] private SceneObject eventObj;
    [Ui] private QelText text;

    Box ILook.Look() => Row(Tag(Label(out text)).As(out eventObj)).Hug();

    public void Init()
    {
        // Only these two kinds have a text here; for another kind the label stays as it is, while
        // the mark still follows its event.
        if (checkType is EventData.HotTimeGold or EventData.HotTimeExp)
            text.SetSystemString(checkType == EventData.HotTimeGold ? GoldText : ExpText);
        eventObj.SetActive(Qel.Logics.Event.instance.GetEventChecker(checkType));
    }
}
