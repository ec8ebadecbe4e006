using System.Collections;
using System.Globalization;
using Halvex;
using Host;
using Qel.Logics;
using Qel.Shared;
using Telmo;
using static Kit;

/// <summary>Where the player redeems a coupon. It stays open, whatever the answer is.</summary>
[Template("uis/kor/lobby/lobby_coupon_input"), Window(eUIType.lobby_coupon_input)]
public class uCuponInput : UIBase, ILook
{
    private const int LongestCoupon = 100;

    [Ui] public InputField inputFieldChat_;

    public override IEnumerator OnCreateUI(object? param)
    {
        inputFieldChat_.CharacterLimit = LongestCoupon;
        inputFieldChat_.Value = "";
        yield return null;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        inputFieldChat_.Value = "";
    }

    /// <summary>Above the options, from where it is opened.</summary>
    public override void OnSortingOrder(int order)
    {
        var options = UIManager.GetUI(eUIType.common_GameOption);
        if (options != null && options.IsOpen) SortingOrder = options.SortingOrder + 10;
    }

    public void OnClick()
    {
        if (inputFieldChat_.Value.Length > 0) Coroutine.Start(CouponUse, inputFieldChat_.Value);
    }

    public void OnClose() => UIManager.CloseUI(this);

    public override eUIBackProcess OnProcessBackButton()
    {
        OnClose();
        return eUIBackProcess.done;
    }

    public static IEnumerator CouponUse(Coroutine task, string coupon)
    {
        return ProtocolLobby.Ask<CouponUseResp>(
            task,
            new CouponUseReq
            {
                CouponNum = coupon,
                PimToken = Account.instance.QzToken,
                Qzsn = Account.instance.QZSN.ToString(CultureInfo.InvariantCulture),
                ServiceCode = BuildSettings.pim_ServiceID.ToString(CultureInfo.InvariantCulture),
            },
            static _ => Dialog.Note(1050113),
            static refusal => Dialog.Note($"{ReasonOf(refusal.ResultCode).zorSystemString()}-({refusal.ResultCode})")
        );
    }

    private static int ReasonOf(int resultCode) => resultCode switch
    {
        >= 1103 and <= 1106 or 1116 => 1090041,
        1107 => 1090040,
        _ => 1090039,
    };

    public uCuponInput() => layer_ = eUILayer.layer_popup;

    Box ILook.Look() =>
        Popup(
            (PopupSize)800,
            Title("title"),
            null,
            PaperLooks.With(
                "meadow_office", "m_rogue_light_201?carries=tickets", "greeting", 232,
                Label("about").Sized(Letters.Large).Inked(),
                Input(out inputFieldChat_).OnPaper(inputFieldChat_)
            ),
            Buttons(Button(OnClose).Neutral(), Button(OnClick).WithIcon("gift").Main())
        );
}
