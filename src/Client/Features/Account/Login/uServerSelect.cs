using Host;
using Qel.Logics;
using static Kit;

/// <summary>Lets the player choose between the two gateways of his account.</summary>
[Template("UI/kor/server_select_popup"), Window(eUIType.common_SelectServer)]
public partial class uServerSelect : UIBase, ILook
{
    private const int Title = 4008, ChangeText = 4009, BeginText = 4012, Already = 4007;

    // The texts of each gateway: about a first choice, and about a change to it.
    private static readonly int[] chosen = [4002, 4003], about = [4004, 4005];
    private static readonly string[] places = ["meadow_lamps/m_knight_fire_101+m_mage_water_301", "meadow_harbour/m_knight_water_107"];
    private const float CardHeight = 210;

    [Ui] private List<Toggle> toggles;
    [Ui] private QelText desc;

    [Ui] private SceneObject closeBtn;
    private Action? onConfirm;
    private eGateway nowGateway = eGateway.None;

    public void SetConfirm(Action? confirm)
    {
        if (confirm is not null) onConfirm = confirm;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        var server = ServerConnectionInfo.instance;
        bool hasSerial = server != null && server.AuthType == ServerConnectionInfo.eAuthType.Vrekmoor;
        long qzsn = hasSerial ? Account.instance.QZSN : 0;
        if (hasSerial && qzsn == 0)
        {
            OnClose();
            return;
        }
        nowGateway = NetDevice.GetGateway(qzsn);
        // The other one is offered; whoever has none yet has to choose.
        toggles[nowGateway == eGateway.SL ? 1 : 0].IsOn = true;
        closeBtn.SetActive(nowGateway != eGateway.None);
    }

    private void OnSelect(eGateway gateway)
    {
        if (gateway != nowGateway)
        {
            desc.SetLoginString(about[(int)gateway]);
            return;
        }
        Dialog.Note(Already.zorLoginString());
        toggles[1 - (int)gateway].IsOn = true;
    }

    public void OnConfirm()
    {
        int choice = toggles.FindIndex(static t => t.IsOn);
        long qzsn = Account.instance.QZSN;
        if (qzsn == 0)
        {
            OnClose();
            return;
        }
        string text =
            nowGateway == eGateway.None
                ? $"{chosen[choice == 0 ? 0 : 1].zorLoginString()}\n\n{BeginText.zorLoginString()}"
                : ChangeText.zorLoginString();
        Dialog.Ask(text, title: Title.zorLoginString(), yes: () =>
        {
            NetDevice.SetGateway(qzsn, (eGateway)choice);
            onConfirm?.Invoke();
            OnClose();
        });
    }

    public void OnClose() => UIManager.CloseUI(this);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public uServerSelect() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        var look = Popup(
                PopupSize.Medium,
                Title("title"),
                null,
                Pills(out toggles, tab => OnSelect((eGateway)tab), ["toggles0", "toggles1"]).Gap(16).Height(CardHeight),
                Value(out desc).Center().Height(56),
                Buttons(Button(OnConfirm).Main())
            )
            .Over(Corner(OnClose).As(out closeBtn), Alignment.UpperRight, inset: -12);
        for (int i = 0; i < toggles.Count; i++) PictureCards.Illustrate(toggles[i], places[i], CardHeight);
        return look.AtTitle(this);
    }
}
