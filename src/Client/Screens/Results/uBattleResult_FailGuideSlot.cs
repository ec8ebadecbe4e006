using Host;
using Qel;
using static Kit;

/// <summary>A place in the town that could make a beaten party stronger. While it is open, the whole card leads there.</summary>
public class uBattleResult_FailGuideSlot : uFrameBase, ILook
{
    [Ui] private QelText title, desc;
    [Ui] private Image icon;
    [Ui] private SceneObject shortCutBtn, way;

    private TownContentsTable? townContentsTable;

    Box ILook.Look() =>
        Strip(
                Picture(out icon, size: 40),
                Column(Value(out title), Note(out desc)).Flush().Left().Grow(),
                Picture("next", 22).As(out way)
            )
            .Height(56)
            .Over(Cover(OnGoToContents).As(out shortCutBtn));

    /// <param name="isShortCut">False for advice about a place that isn't open yet.</param>
    public void Init(TownContentsTable? townContentsTable, bool isShortCut)
    {
        if (townContentsTable is not { Index: not 0 } row)
        {
            Hide();
            return;
        }
        this.townContentsTable = row;
        Show();
        shortCutBtn.SetActive(isShortCut);
        way.SetActive(isShortCut);
        if (ParentUIBase != null) ParentUIBase.Icon?.At(row.IconFolder).Get(row.Icon, icon);
        (title.text, desc.text) = (row.ContentsName.zorLevelString(), row.ContentsDesc.zorLevelString());
    }

    public void OnGoToContents()
    {
        if (townContentsTable is not { } row)
        {
            QelDebug.LogError("This guide leads nowhere.");
            return;
        }
        Flag.Off(eFlag.chapter_entering);
        uBattleEnd.AfterLossReport(() => Qel.Helpers.ContentHelper.OpenContens(row.eTownContents, null));
    }
}
