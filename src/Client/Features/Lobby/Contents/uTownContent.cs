using Host;
using Qel.Consts;
using Qel.Helpers;
using Qel.Shared;

/// <summary>The button of one certain content, which says what is still missing until it opens.</summary>
[Template("uis/kor/lobby/town_content")]
public partial class uTownContent : QelUIScenelet
{
    private const int ClearFirst = 1400;

    [Set] public int contentTableID_;
    [Set] protected QelText? text_, desc_, lockDesc_;
    [Set] protected Image? icon_, lockIcon_;
    [Set] protected SceneObject? lockImage_;
    [Set] protected uContentTimeDisplay? hours_;
    [Set] protected uCheckContentStatus? status_;

    protected TownContentsTable? townContentsTable_;
    protected bool isOpen_;

    public bool IsOpen => isOpen_;

    /// <summary>The player may enter it, and may do so at this hour.</summary>
    internal static bool IsOpenNow(int content) =>
        TownContentsTable.GetData(content) is { OpenFlag: true } row && ContentHelper.CheckContentsEntrance(row.NeedDungeon, false)
        && (!uContentTimeDisplay.HasHours(row.eTownContents) || uContentTimeDisplay.IsOpen(row.eTownContents));

    /// <summary>Opens the card once its content is open; it stays so.</summary>
    public virtual void CheckContentOpen()
    {
        if (contentTableID_ > 0)
        {
            var row = townContentsTable_ = TownContentsTable.GetData(contentTableID_);
            if (!isOpen_)
            {
                if (text_ != null) text_.SetLevelString(row.ContentsName);
                if (desc_ != null) desc_.SetLevelString(row.ContentsDesc);
                isOpen_ = ContentHelper.CheckContentsEntrance(row.NeedDungeon, false) && row.OpenFlag;
            }
            ShowHours(row.eTownContents);
            if (status_ != null) status_.Show(row.eTownContents);
            if (icon_ != null) QelIcon?.At(row.IconFolder).Get(row.Icon, icon_);
        }
        SetLock();
    }

    private void ShowHours(TownContents content)
    {
        if (hours_ == null) return;
        hours_.eTownContents_ = content;
        hours_.SceneObject.SetActive(false);
        hours_.SceneObject.SetActive(isOpen_ && uContentTimeDisplay.HasHours(content));
    }

    public void SetLock()
    {
        if (lockIcon_ != null) lockIcon_.SceneObject.SetActive(false);
        if (lockImage_ != null) lockImage_.SetActive(!isOpen_);
        var reaction = GetComponent<uReactionEffect>();
        if (reaction != null) reaction.IsLock = !isOpen_;
        if (desc_ != null) desc_.SceneObject.SetActive(isOpen_ || townContentsTable_ is not { OpenFlag: true });
        if (prizes_ != null) prizes_.SetActive(isOpen_ && prizeIcons_[0].SceneObject.ActiveSelf);
        if (condition_ != null) condition_.SetActive(!isOpen_ && townContentsTable_ is { OpenFlag: true });
        // What is closed lies in the dark and has lost its colours.
        if (place_ != null) (place_.Grey, place_.Color) = isOpen_ ? (0f, Color.White) : (0.4f, new Color(0.64f, 0.62f, 0.78f));
        if (text_ != null && place_ != null) text_.Color = isOpen_ ? Theme.Gold : Theme.Cream;
        if (isOpen_ || townContentsTable_ is not { } row) return;

        if (lockDesc_ != null) lockDesc_.SceneObject.SetActive(row.OpenFlag);
        if (!row.OpenFlag)
        {
            if (lockIcon_ != null) lockIcon_.SceneObject.SetActive(true);
            return;
        }
        string dungeon = DungeonTable.GetData(row.NeedDungeon).DungeonName.zorLevelString();
        if (lockDesc_ != null) lockDesc_.SetSystemString(ClearFirst, TownWays.StageInWorld(row.NeedDungeon), dungeon);
    }

    public void OnClick()
    {
        if (townContentsTable_ is not { } row || !TownWays.IsOffered(row) || !TownWays.IsSwitchedOn(row)) return;
        if (isOpen_) TownWays.Open(row); else TownWays.TellNeededStage(row);
    }
}
