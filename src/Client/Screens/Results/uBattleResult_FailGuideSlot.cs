using Host;
using Qel;
using static Kit;

/// <summary>Something in the town that could make a beaten party stronger.</summary>
public class uBattleResult_FailGuideSlot : uFrameBase, ILook
{
    [Ui] private QelText title, desc;
    [Ui] private Image icon;
    [Ui] private SceneObject shortCutBtn;

    private TownContentsTable? townContentsTable;

    Box ILook.Look() =>
        Plate(
                Row(Picture(out icon, size: 84)).Center(),
                Value(out title),
                Column(Note(out desc).Center(), Space()).Grow(),
                Button(OnGoToContents).As(out shortCutBtn)
            )
            .Center()
            .Width(260)
            .Height(240);

    public void Init(TownContentsTable? townContentsTable, bool isShoutCut)
    {
        if (townContentsTable is not { Index: not 0 } row)
        {
            Hide();
            return;
        }
        this.townContentsTable = row;
        shortCutBtn.SetActive(isShoutCut);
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
