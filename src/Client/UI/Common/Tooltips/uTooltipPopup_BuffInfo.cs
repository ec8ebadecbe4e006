using Host;
using Qel.Shared;

/// <summary>One buff of the player's account, or all that everybody has.</summary>
[Template("uis/kor/common/tooltip_buff", Frame.Bare, Width = Width, Height = 200)]
public class uTooltipPopup_BuffInfo : TouchPanel, IDesigned, ISample
{
    public const int kFingerSize = 40;

    private const int CommonTitle = 20000074, EventTitle = 20000075, PointTitle = 20000109;
    private const float Width = 420, LongList = 440;

    [Ui] private QelText title_;
    [Set] private UIRect scrollSize = null!;
    [Set] private ScrollRectEx scrollRect = null!;
    [Set] private SizeFitter contentSizeFitter = null!;
    [Ui(1)] private List<uTooltipPopup_BuffInfoSlot> buffInfoList_ = [];

    protected override float FingerSize => kFingerSize;
    protected override float EdgeDistance => 10;

    public void Init(Qel.Objects.Buff buff)
    {
        if (buff.BuffTable is not { } row) return;
        bool isCommon = row.eBuffPopupType == BuffPopupType.CommonBuffPopup;
        title_.text = isCommon ? CommonTitle.zorSystemString()
            : row.eBuffPopupType != BuffPopupType.EventBuffPopup ? row.BuffName.zorLevelString()
            : string.Format((row.eBuffType == BuffItemType.EventPointAmount ? PointTitle : EventTitle).zorSystemString(), row.BuffName.zorLevelString());
        scrollRect.Edge = ScrollEdge.Clamped;
        if (isCommon) ShowAll(Qel.Logics.Buff.instance.commonBuffs_);
        else buffInfoList_[0].Init(buff);
        SetHeight(MathF.Min(contentSizeFitter.GetComponent<ColumnLayout>()!.PreferredHeight, LongList));
        isShow_ = true;
    }

    private void ShowAll(List<Qel.Objects.Buff> buffs)
    {
        var first = buffInfoList_[0].SceneObject;
        int extra = buffs.Count - buffInfoList_.Count;
        if (extra >= 2) scrollRect.Edge = ScrollEdge.Elastic;
        for (int i = 0; i < extra; i++) buffInfoList_.Add(first.Copy(first.Transform.Parent!.SceneObject).GetComponent<uTooltipPopup_BuffInfoSlot>()!);
        for (int i = 0; i < buffInfoList_.Count; i++)
            if (i < buffs.Count) buffInfoList_[i].Init(buffs[i]);
            else buffInfoList_[i].Hide();
    }

    private void SetHeight(float height)
    {
        scrollSize.Height = height;
        scrollSize.GetComponent<LayoutElement>()!.PreferredHeight = height;
    }

    [Click]
    public void OnClose()
    {
        foreach (var slot in buffInfoList_) slot.Hide();
        isShow_ = false;
        uTooltipPopup.CloseAround(this);
    }

    void IDesigned.Design()
    {
        selfRectTrans_ = SceneObject.Rect;
        TooltipLooks.Tip(SceneObject, Width, 12);
        TooltipLooks.Title(TooltipLooks.Row(title_, SceneObject));
        scrollSize = TooltipLooks.Row(new SceneObject(nameof(scrollSize), SceneObject, ui: true), SceneObject, 120).Rect;
        (scrollRect, var content) = Looks.Scroll(scrollSize.SceneObject, 8);
        contentSizeFitter = content.GetComponent<SizeFitter>()!;
        buffInfoList_[0].Transform.SetParent(content.Transform, keepWorldPlace: false);
        var close = Looks.ButtonOf(SceneObject, nameof(OnClose));
        close.SceneObject.AddComponent<LayoutElement>().IgnoresLayout = true;
        close.Put(SceneObject, Alignment.UpperRight, 10, 10, 40, 40);
    }

    void ISample.Fill()
    {
        var end = Qel.Helpers.TimeHelper.GetUtcNow().AddHours(5);
        Qel.Logics.Buff.instance.commonBuffs_ =
            [.. BuffTable.table_.Values.Take(4).Select(row => new Qel.Objects.Buff { BuffTable = row, ExpireTime = end, RemainCount = 3 })];
        Init(new() { BuffTable = new() { BuffPopupType = (short)Qel.Shared.BuffPopupType.CommonBuffPopup } });
    }
}
