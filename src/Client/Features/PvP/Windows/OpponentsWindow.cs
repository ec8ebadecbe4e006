/*
 * Holds what windows for choosing an opponent share: two buttons in one place, of which one asks
 * for new opponents and the other tells how long to wait. OccupyPvP's IsResetRenewal decides which
 * is visible, so the wait outlives the window. A subclass puts RenewalButtons into its look,
 * implements OnRenewal and calls StartRenewalWait once new opponents have come.
 */
using Host;
using Qel.Logics;
using static Kit;

/// <summary>A choice of opponents. New ones can be had only after a wait, which occupation and the grand arena share.</summary>
public abstract class OpponentsWindow : ClosingWindow
{
    protected const int StartText = Texts.Start;
    private const string RenewalWords = "OpponentsWindow.renew";

    [Ui] private SceneObject renewalBtn_, waitingBtn_;

    protected Action? callback_;

    protected static OccupyPvP PvP => OccupyPvP.instance;

    public abstract void OnRenewal();

    public void OnDisableRenewalButton() => Dialog.Note(ResultTexts.Format(Texts.RefreshAgainIn, (int)PvP.RenewalWait));

    public override void OnShowUI()
    {
        base.OnShowUI();
        Listen<QelNotify.Lobby.OccupyPvPRenewalButtonUpdate>(_ => OnRenewalButtonUpdate());
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        base.OnHideUI();
    }

    protected Box[] RenewalButtons() =>
        [
            Button(OnRenewal, RenewalWords).As(out renewalBtn_),
            Button(OnDisableRenewalButton, RenewalWords).Neutral().As(out waitingBtn_).Hidden(),
        ];

    protected void StartRenewalWait()
    {
        PvP.IsResetRenewal = true;
        OnRenewalButtonUpdate();
    }

    /// <summary>
    /// Also runs on OccupyPvPRenewalButtonUpdate, so an open window swaps its buttons when the flag
    /// is changed elsewhere.
    /// </summary>
    protected void OnRenewalButtonUpdate()
    {
        renewalBtn_.SetActive(!PvP.IsResetRenewal);
        waitingBtn_.SetActive(PvP.IsResetRenewal);
    }
}
