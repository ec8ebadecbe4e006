using Host;
using Qel.Logics;

/// <summary>Lets the player choose between the two gateways of his account.</summary>
[Template("UI/kor/server_select_popup", Frame.Popup, Width = 640, Height = 360)]
public class uServerSelect : UIBase, IDesigned
{
    private const int Title = 4008, ChangeText = 4009, BeginText = 4012, Already = 4007;

    // The texts of each gateway: about a first choice, and about a change to it.
    private static readonly int[] chosen = [4002, 4003], about = [4004, 4005];
    private static readonly string[] icons = ["lantern", "compass"];

    [Ui(Sheet = true)] private SceneObject sheet_;
    [Ui(2)] private List<Toggle> toggles = [];
    [Ui] private QelText desc;

    private SceneObject closeBtn = null!;
    private Action? onConfirm;
    private eGateway nowGateway = eGateway.None;

    public void SetConfirm(Action? confirm)
    {
        if (confirm is not null) onConfirm = confirm;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        closeBtn = Looks.ButtonOf(sheet_, nameof(OnClose)).SceneObject;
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

    public void OnSelectSL() => OnSelect(eGateway.SL);
    public void OnSelectGL() => OnSelect(eGateway.GL);

    [Click(nameof(toggles))]
    private void OnSelect(eGateway gateway)
    {
        if (gateway != nowGateway)
        {
            desc.SetLoginString(about[(int)gateway]);
            return;
        }
        uPopupSimple.ShowSimplePopup(Already.zorLoginString());
        toggles[1 - (int)gateway].IsOn = true;
    }

    [Click]
    public void OnConfirm()
    {
        int choice = toggles.FindIndex(static t => t.IsOn);
        long qzsn = Account.instance.QZSN;
        if (qzsn == 0)
        {
            OnClose();
            return;
        }
        string text = nowGateway == eGateway.None ? $"{chosen[choice == 0 ? 0 : 1].zorLoginString()}\n\n{BeginText.zorLoginString()}" : ChangeText.zorLoginString();
        uPopupCommon.OpenUI(PopupType.TitleConfirmMulti, text, Title.zorLoginString(), confirmed =>
        {
            if (!confirmed) return;
            NetDevice.SetGateway(qzsn, (eGateway)choice);
            onConfirm?.Invoke();
            OnClose();
        });
    }

    [Click]
    public void OnClose() => UIManager.CloseUI(this);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    void IDesigned.Design()
    {
        layer_ = eUILayer.layer_popup;
        Heads.Title(sheet_, GetType());
        Heads.Close(sheet_, Looks.ButtonOf(sheet_, nameof(OnClose)));
        var group = toggles[0].Transform.Parent!.SceneObject;
        group.Put(sheet_, Alignment.UpperCenter, 0, -88, 520, 92);
        for (int i = 0; i < toggles.Count; i++)
        {
            toggles[i].Put(group, i == 0 ? Alignment.MiddleLeft : Alignment.MiddleRight, 0, 0, 250, 88);
            Looks.Icon(toggles[i].SceneObject, "sign", Theme.Icon(icons[i])).Put(toggles[i].SceneObject, Alignment.MiddleLeft, 16, 0, 48, 48);
        }
        desc.Put(sheet_, Alignment.UpperCenter, 0, -194, 540, 56);
        Looks.Write(desc, TextRole.Label, 19);
        Looks.ButtonOf(sheet_, nameof(OnConfirm)).Put(sheet_, Alignment.LowerCenter, 0, 26, 220, 58);
    }
}
