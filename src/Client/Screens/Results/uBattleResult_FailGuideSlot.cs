using Host;
using Qel;
using static Kit;

/// <summary>Something in the town that could make a beaten party stronger. If it is open, the whole card leads there.</summary>
public class uBattleResult_FailGuideSlot : uFrameBase, ILook
{
    [Ui] private QelText title, desc;
    [Ui] private Image icon;
    [Ui] private SceneObject shortCutBtn, arrow_;

    private TownContentsTable? townContentsTable;

    public const float Width = 262;

    Box ILook.Look() =>
        Strip(
                Picture(out icon, size: 52),
                Column(Value(out title), Note(out desc)).Flush().Left().Grow(),
                Picture("next", 22).As(out arrow_)
            )
            .Width(Width)
            .Height(92)
            .Over(Cover(OnGoToContents).As(out shortCutBtn));

    public void Init(TownContentsTable? townContentsTable, bool isShoutCut)
    {
        if (townContentsTable is not { Index: not 0 } row)
        {
            Hide();
            return;
        }
        this.townContentsTable = row;
        shortCutBtn.SetActive(isShoutCut);
        arrow_.SetActive(isShoutCut);
        Show();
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
