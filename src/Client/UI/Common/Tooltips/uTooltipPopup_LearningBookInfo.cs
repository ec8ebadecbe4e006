using Host;

/// <summary>The keepsake that a hero's story gives.</summary>
[Template("uis/kor/common/common_info_popup_learning", Frame.Bare, Width = 520, Height = 190)]
public class uTooltipPopup_LearningBookInfo : QelUIScenelet, IDesigned, ISample
{
    private const int TitleText = 91001, DescText = 91110;

    [Ui] private Transform slotTrans_;
    [Ui] private QelText title_;
    [Ui] private QelText desc_;

    private uItemCard? heroSlot_;

    public void Init(int unit)
    {
        var row = UnitTable.GetData(unit);
        if (heroSlot_ == null) heroSlot_ = uItemCard.CreateUI(slotTrans_, uItemCard.Size.Small);
        if (heroSlot_ != null)
        {
            UnitTooltips.Fill(heroSlot_, row, 0);
            heroSlot_.SetLearningBookObject(true);
        }
        string name = row.Name.zorLevelString();
        title_.text = string.Format(TitleText.zorLevelString(), name);
        desc_.text = string.Format(DescText.zorLevelString(), name);
    }

    [Click]
    public void OnClose() => uTooltipPopup.CloseAround(this);

    protected override void OnDestroyed() => heroSlot_ = null;

    void IDesigned.Design()
    {
        TooltipLooks.Panel(SceneObject, nameof(OnClose));
        slotTrans_.Put(SceneObject, Alignment.MiddleLeft, 32, 0, 112, 112);
        TooltipLooks.Bare(slotTrans_);
        title_.Band(SceneObject, 34, 34, 166, 50);
        TooltipLooks.Title(title_, 24);
        desc_.Fill(SceneObject, 166, 76, 34, 26);
        TooltipLooks.Body(desc_, 18);
    }

    void ISample.Fill() => Init(207);
}
