/*
 * Covers the screen, runs a callback behind the cover and uncovers the screen again. OnOpenUI
 * takes the callback, and OnShowUI starts CoStart, which fades in, calls, waits for
 * SelectHeroInfosCostumeTab or for Patience to run out, fades out and closes the window.
 */
using System.Collections;
using Host;
using Qel;
using QelNotify.Lobby;

/// <summary>Covers the way from a parcel to its hero's wardrobe with a velvet curtain, which parts before a bright stage.</summary>
[Template("uis/kor/lobby/costume_whiteinout_popup"), Window(eUIType.lobby_Costume_WhiteInOut)]
public class uCostume_WhiteInOut : UIBase, ILook
{
    private const float directionTime_ = 0.2f;
    /// <summary>Seconds after which the white goes even if the wardrobe has not opened.</summary>
    private const float Patience = 4;

    [Ui] private BlurredBackground image_;
    [Ui] private CanvasGroup light_;

    private Action? callback_;
    private bool hasArrived_;

    public uCostume_WhiteInOut() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        // What is said first lies on top.
        var curtain = Box.Backdrop("curtain");
        light_ = curtain.AddComponent<CanvasGroup>();
        var picture = curtain.AddComponent<CoverImage>();
        Looks.ShowPlace(picture, "curtain", view: PictureKinds.Room);
        picture.Color = Color.White;
        image_ = Box.Backdrop("white").AddComponent<BlurredBackground>();
        return Kit.OpenPage(Kit.Space());
    }

    public override IEnumerator OnOpenUI(object? param)
    {
        callback_ = param as Action;
        yield break;
    }

    public override void OnShowUI()
    {
        base.OnShowUI();
        hasArrived_ = false;
        // Listening starts before the routine, so a message sent from within the callback is
        // caught too, and the wait then ends at once.
        Listen<SelectHeroInfosCostumeTab>(_ => hasArrived_ = true);
        StartTask(CoStart());
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        // Lets go of the callback and whatever it holds on to.
        callback_ = null;
        base.OnHideUI();
    }

    public void OnClose() => UIManager.CloseUI(this);

    private IEnumerator CoStart()
    {
        for (float time = 0; time < directionTime_; time += QelTime.DeltaTime) yield return Cover(time / directionTime_);
        // The loop stops short of 1, for example at about 0.75 with frames of 0.05 seconds, so the
        // cover is closed fully here before the callback changes what lies behind it.
        Cover(1);
        callback_?.Invoke();
        for (float time = 0; time < Patience && !hasArrived_; time += QelTime.DeltaTime) yield return null;
        for (float time = 0; time < directionTime_; time += QelTime.DeltaTime) yield return Cover(1 - time / directionTime_);
        OnClose();
    }

    /// <summary>
    /// Returns null so that the loops can set the cover and wait a frame in one yield.
    /// </summary>
    private object? Cover(float share)
    {
        image_.Color = Color.White with { A = share };
        light_.Alpha = share;
        return null;
    }
}
