using Host;
using Qel.Shared;
using static Kit;

/// <summary>One buff of the player's account, or all that everybody has.</summary>
[Template("uis/kor/common/tooltip_buff")]
public partial class uTooltipPopup_BuffInfo : TouchPanel, ILook
{
    public const int kFingerSize = 40;

    private const int CommonTitle = 20000074, EventTitle = 20000075, PointTitle = 20000109;
    private const float LongList = 480;

    [Ui] private QelText title_;
    [Ui] private LayoutElement scrollSize;
    [Ui] private ScrollRectEx scrollRect;
    [Ui] private List<uTooltipPopup_BuffInfoSlot> buffInfoList_;

    protected override float FingerSize => kFingerSize;
    protected override float EdgeDistance => 10;

    private protected override BesideTouch.Side PutBeside() => BesideTouch.Place(selfRectTrans_, FingerSize, EdgeDistance, 56);

    public void Init(Qel.Objects.Buff buff)
    {
        if (buff.BuffTable is not { } row) return;
        bool isCommon = row.eBuffPopupType == BuffPopupType.CommonBuffPopup;
        title_.text =
            isCommon ? CommonTitle.zorSystemString()
            : row.eBuffPopupType != BuffPopupType.EventBuffPopup ? row.BuffName.zorLevelString()
            : string.Format(
                (row.eBuffType == BuffItemType.EventPointAmount ? PointTitle : EventTitle).zorSystemString(),
                row.BuffName.zorLevelString()
            );
        scrollRect.Edge = ScrollEdge.Clamped;
        if (isCommon) ShowAll(Qel.Logics.Buff.instance.commonBuffs_);
        else buffInfoList_[0].Init(buff);
        scrollSize.PreferredHeight = MathF.Min(scrollRect.Content!.GetComponent<ColumnLayout>()!.PreferredHeight, LongList);
        isShow_ = true;
    }

    private void ShowAll(List<Qel.Objects.Buff> buffs)
    {
        var first = buffInfoList_[0].SceneObject;
        int extra = buffs.Count - buffInfoList_.Count;
        if (extra >= 2) scrollRect.Edge = ScrollEdge.Elastic;
        for (int i = 0; i < extra; i++)
            buffInfoList_.Add(first.Copy(first.Transform.Parent!.SceneObject).GetComponent<uTooltipPopup_BuffInfoSlot>()!);
        for (int i = 0; i < buffInfoList_.Count; i++)
            if (i < buffs.Count) buffInfoList_[i].Init(buffs[i]);
            else buffInfoList_[i].Hide();
    }

    public void OnClose()
    {
        foreach (var slot in buffInfoList_) slot.Hide();
        isShow_ = false;
        uTooltipPopup.CloseAround(this);
    }

    Box ILook.Look()
    {
        var look = Place(Tip(580,
                Row(Picture("candle", 38), Heading(out title_).Sized(Letters.Title)).Gap(8),
                Scroll(out scrollRect, Several(out buffInfoList_, 1)).As(out scrollSize))
            .As(out selfRectTrans_).Over(Corner(OnClose).Size(42), Alignment.UpperRight, inset: -10));
        // The edges of the cards are within the view.
        scrollRect.Content!.GetComponent<LayoutGroup>()!.Padding = new(6, 6, 3, 7);
        return look;
    }
}
