using Host;
using Qel.Consts;
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;
using QelNotify.Lobby;
using static Kit;

/// <summary>An older form of the emblem editor, to which no screen leads.</summary>
[Template("uis/kor/lobby/guildpopup_emblem")]
public partial class uGuildPopup_emblem : GuildPopup, ILook
{
    private static readonly EmblemType[] parts = [EmblemType.Background, EmblemType.Symbol];

    [Ui] private QelText cost_;
    [Ui] private Transform emblemTransform_;
    [Ui] private List<uGuildEmblemTypeList> typeList_;
    [Ui] private SceneObject price_;
    [Ui] private Image priceIcon_;
    private uGuildEmblem? emblem_;

    Box ILook.Look() => Popup(PopupSize.Wide, Title(Texts.ChangeEmblem), OnClose,
        Row([GuildLooks.Emblem(out emblemTransform_, 220), .. Several(out typeList_, parts.Length).Select(static list => list.Grow())])
            .Grow(),
        Row(Picture(out priceIcon_, size: 28), Value(out cost_)).Center().As(out price_), Buttons(Button(OnConfirm, "Kit.Confirm").Main()));

    public override void OnShowUI()
    {
        base.OnShowUI();
        typeList_.ForEach(static list => list.Show());
        Init();
        foreach (var (list, part) in typeList_.Zip(parts)) list.SetList(part);
        Listen<GuildEvent>(OnGuildEvent);
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        typeList_.ForEach(static list => list.Hide());
        base.OnHideUI();
    }

    public void OnConfirm() => Guild.instance.CheckChangeEmblemCost(ConfirmAction);

    private void OnGuildEvent(GuildEvent message)
    {
        if (message is not { eventType: GuildEvent.EventType.EditEmblem, param: uGuildEmblem.Param choice }) return;
        if (choice.emblemType == EmblemType.Symbol) emblem_!.SetSymbol(choice.index);
        else emblem_!.SetBackGround(choice.index);
    }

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
