using Host;
using Qel.Shared;

/// <summary>What a kind of damage or armour is good against.</summary>
[Template("uis/kor/common/common_info_popup_herodamagearmor")]
public partial class uTooltipPopup_HeroDamageArmorTypeInfo : TouchPanel, ILook
{
    public const int kFingerSize = 10, FirstDamageText = 1050041, FirstArmorText = 1050044;

    [Ui] private QelText title_;
    [Ui] private QelText desc_;
    [Ui] private Image sign_;
    [Set] private int damageTypeDefaultTitle_ = FirstDamageText;
    [Set] private int damageTypeDefaultDesc_ = 1050047;
    [Set] private int armorTypeDefaultTitle_ = FirstArmorText;
    [Set] private int armorTypeDefaultDesc_ = 1050050;

    private bool isMulti_;

    protected override float FingerSize => kFingerSize;
    protected override float EdgeDistance => 20;

    public void ShowTooltip(DamageType type, bool isMulti)
    {
        sign_.Sprite = CommonSprites.GetHeroDamageType(type);
        Show((int)type, damageTypeDefaultTitle_, damageTypeDefaultDesc_, isMulti);
    }

    public void ShowTooltip(ArmorType type, bool isMulti)
    {
        sign_.Sprite = CommonSprites.GetHeroArmorType(type);
        Show((int)type, armorTypeDefaultTitle_, armorTypeDefaultDesc_, isMulti);
    }

    private void Show(int type, int title, int desc, bool isMulti)
    {
        isMulti_ = isMulti;
        title_.text = (title + type - 1).zorSystemString();
        desc_.text = (desc + type - 1).zorSystemString();
        isShow_ = true;
    }

    public void OnClose() => uTooltipPopup.CloseAround(this);

    Box ILook.Look() => TitleAndText(Kit.Picture(out sign_, size: SignSize - 8), out title_, out desc_, OnClose);
}
