using System.Collections;
using Host;
using Qel.Helpers;
using static Kit;

/// <summary>Shows how long a buff item lasts before it is used.</summary>
[Template("uis/kor/common/inventory_buffpopup")]
public partial class uInventory_BuffPopup : Component, ILook
{
    private static readonly Color evening = new(0.66f, 0.56f, 0.74f);

    internal const int UseText = 60197191, TimeText = 20000097, StagesText = 20000098;

    [Ui] private uItemCard itemCard_;
    [Ui] private QelText itemName_, buffType, typeValue_, buffTimeLimit_, buffStageLimit_;
    [Ui] private SceneObject buffInfo_, buffTime_, buffLimit_;

    public uItemCard ItemCard => itemCard_;

    Box ILook.Look() =>
        Column(
                uGenericItemDetailInfo.OnCounter(
                        Place(uGenericItemDetailInfo.Large(Widget(out itemCard_), 14, 24, isCandle: true)),
                        light: evening
                    )
                    .Height(236),
                Value(out itemName_).Tint(Theme.Gold).Center(),
                Row(Title(out buffType).Hug(), Title(out typeValue_).Tint(QelColor.UpDeltaColor).Hug()).Center().As(out buffInfo_),
                Fact(TimeText, out buffTimeLimit_).On("inset").Pad(14, 6).As(out buffTime_),
                Fact(StagesText, out buffStageLimit_).On("inset").Pad(14, 6).As(out buffLimit_)
            )
            .Width(420);

    public void Init(int itemIndex, int buffIndex)
    {
        if (BuffTable.table_.FindData(buffIndex) is not { } buff) return;
        itemCard_.SetOnlyIconReset();
        itemCard_.SetItemIcon(itemIndex);
        itemName_.SetLevelString(ItemTable.GetData(itemIndex).ItemName);
        buffTimeLimit_.text = TimeHelper.GetRemainText(TimeHelper.GetTimeSpan(buff.TimeLimit));
        buffStageLimit_.SetSystemString(Texts.Stages, buff.StageLimit);
        (buffType.text, typeValue_.text) = (new Qel.Objects.Buff { BuffTable = buff }.TypeName, $"+{buff.BuffRateValue}%");
        buffTime_.SetActive(buff.TimeLimit > 0);
        buffLimit_.SetActive(buff.StageLimit > 0);
    }

    /// <summary>What goes on only says for how much longer.</summary>
    internal void ShowResult(bool wasRunning) => buffInfo_.SetActive(!wasRunning);
}

/// <summary>What a buff item did: the bonus that has begun, or by how much a running one goes on.</summary>
[Template("uis/kor/common/activation_buff_result"), Window(eUIType.common_Inventory_BuffResult)]
public partial class uInventory_BuffResult : UIBase, ILook
{
    [Ui] private uInventory_BuffPopup about_;

    /// <summary>Made before the item is used: afterwards the buff runs in any case, as soon as the server's list has come.</summary>
    public sealed record Param(int ItemIndex)
    {
        public bool WasRunning { get; } = Qel.Logics.Buff.instance.BuffList.Concat(Qel.Logics.Buff.instance.CommonBuffList)
            .Any(running => running.BuffTable?.GroupID == BuffTable.GetData(ItemTable.GetData(ItemIndex).TypeValue).GroupID);
    }

    private int itemIndex_ = -1;
    private bool wasRunning;
    private ZORGlint? xaccounBuffEffect_;

    public uInventory_BuffResult() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() =>
        ResultSheet(
            PopupSize.Narrow,
            Title("title"),
            OnClose,
            Row(Widget(out about_)).Center()
        );

    public override IEnumerator OnOpenUI(object? param)
    {
        (itemIndex_, wasRunning) = param is Param used ? (used.ItemIndex, used.WasRunning) : (-1, false);
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        Init();
    }

    public override void OnHideUI()
    {
        HideUIEffect(xaccounBuffEffect_);
        base.OnHideUI();
    }

    public override eUIBackProcess OnProcessBackButton() => CloseOnBack();
    public void OnClose() => UIManager.CloseUI(this);

    public void Init()
    {
        var item = ItemTable.table_.FindData(itemIndex_);
        if (item is null || BuffTable.table_.FindData(item.TypeValue) is not { } buff)
        {
            QelDebug.LogError(item is null ? $"Error ItemTable{itemIndex_}" : $"Error BuffTable{item.TypeValue}");
            return;
        }
        about_.Init(itemIndex_, buff.Index);
        about_.ShowResult(wasRunning);
        ShowUIEffect(GlintManager.eEffectTag.XaccountBuff, about_.ItemCard.Transform, ref xaccounBuffEffect_, 1);
    }
}
