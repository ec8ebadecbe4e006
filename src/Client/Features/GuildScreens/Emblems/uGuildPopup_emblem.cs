using Host;
using Qel.Consts;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using static Kit;

/// <summary>An older form of the emblem editor, to which no screen leads; its three lists get no parts.</summary>
[Template("uis/kor/lobby/guildpopup_emblem")]
public partial class uGuildPopup_emblem : GuildPopup, ILook
{
    private const int Lists = 3;

    [Ui] private QelText cost_;
    [Ui] private Transform emblemTransform_;
    [Ui] private List<uGuildEmblemTypeList> typeList_;
    [Ui] private SceneObject price_;
    [Ui] private Image priceIcon_;
    private uGuildEmblem? emblem_;

    Box ILook.Look() => Popup(PopupSize.Wide, Title(Texts.ChangeEmblem), OnClose,
        Row([GuildLooks.Emblem(out emblemTransform_, 220), .. Several(out typeList_, Lists).Select(static list => list.Grow())]).Grow(),
        Row(Picture(out priceIcon_, size: 28), Value(out cost_)).Center().As(out price_), Buttons(Button(OnConfirm, "Kit.Confirm").Main()));

    public override void OnShowUI()
    {
        base.OnShowUI();
        typeList_.ForEach(static list => list.Show());
        Init();
    }

    public override void OnHideUI()
    {
        typeList_.ForEach(static list => list.Hide());
        base.OnHideUI();
    }

    public void OnConfirm() => Guild.instance.CheckChangeEmblemCost(ConfirmAction);

    private void ConfirmAction(bool canPay)
    {
        if (canPay) emblem_!.EditEmblemComplete();
        else ContentHelper.NeedMoreResources(eResrouceType.Gold);
    }

    private void Init()
    {
        var own = Guild.instance.MyGuildRecord;
        uGuildEmblem.Show(ref emblem_, emblemTransform_, (own ?? Guild.instance.CreateGuildRecord).Image);
        price_.SetActive(own is not null);
        Icon.ShowItem(ItemCode.Gold, priceIcon_);
        cost_.text = Utill.ColorCheckAtResource(eResrouceType.Gold, GuildConst.GuildChangeEmblemCost);
    }
}
