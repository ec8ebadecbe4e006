using System.Collections;
using Host;
using Qel;
using QelNotify.Lobby;

/// <summary>Covers the way from a parcel to its hero's wardrobe with white, and light in its middle.</summary>
[Template("uis/kor/lobby/costume_whiteinout_popup")]
public class uCostume_WhiteInOut : UIBase, ILook
{
    private const float directionTime_ = 0.2f;
    private const float HatSize = 330, RaysSize = 2200, GlowSize = 900;

    /// <summary>What flies out of the hat, around the middle of the screen.</summary>
    private static readonly (string Icon, float X, float Y, float Size)[] wonders =
    [
        ("star_gold", -40, 232, 84), ("ribbon_pink", 150, 214, 92), ("star_sky", 276, 96, 58), ("heart_pink", -222, 150, 72),
        ("star_violet", -316, 10, 54), ("ribbon_teal", -190, -168, 70), ("star_pink", 246, -96, 66), ("heart_red", 366, 186, 46),
        ("star_gold", -380, 214, 50), ("star_green", 60, -236, 52), ("star_gold", 420, -30, 44), ("star_sky", -420, -140, 48),
    ];

    /// <summary>After so many seconds the white goes even if the wardrobe has not opened.</summary>
    private const float Patience = 4;

    [Ui] private Veil image_;
    [Ui] private CanvasGroup light_;

    private Action? callback_;
    private bool hasArrived_;

    public uCostume_WhiteInOut() => layer_ = eUILayer.layer_popup;

    Box ILook.Look()
    {
        // What is said first lies on top.
        var light = Box.Backdrop("light");
        light_ = light.AddComponent<CanvasGroup>();
        var dawn = new Box("dawn").Inside().As(out Image sky);
        (sky.Color, sky.LowerColor, sky.RaycastTarget) = (Color.Hex("BFD9FF"), Color.Hex("FFD3E8"), false);
        var hat = Kit.Place(
            dawn,
            ShopLooks.Rays(RaysSize, 0.75f),
            Glow(),
            Kit.Picture("hat").At(Alignment.MiddleCenter, 0, 0, HatSize, HatSize)
        );
        foreach (var (icon, x, y, size) in wonders)
        {
            var wonder = Kit.Picture(out var image).At(Alignment.MiddleCenter, x, y, size, size);
            Looks.Show(image, Sprites.Get("icons/item/" + icon));
            hat.Add(wonder);
        }
        hat.Element.Fill(light);
        image_ = Box.Backdrop("white").AddComponent<Veil>();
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
        Listen<SelectHeroInfosCostumeTab>(_ => hasArrived_ = true);
        StartTask(CoStart());
    }

    public override void OnHideUI()
    {
        ListenNoMore();
        callback_ = null;
        base.OnHideUI();
    }

    public void OnClose() => UIManager.CloseUI(this);

    private IEnumerator CoStart()
    {
        for (float time = 0; time < directionTime_; time += QelTime.DeltaTime) yield return Cover(time / directionTime_);
        Cover(1);
        callback_?.Invoke();
        for (float time = 0; time < Patience && !hasArrived_; time += QelTime.DeltaTime) yield return null;
        for (float time = 0; time < directionTime_; time += QelTime.DeltaTime) yield return Cover(1 - time / directionTime_);
        OnClose();
    }

    private static Box Glow()
    {
        var glow = new Box("glow").As(out Image image);
        (image.Sprite, image.Color, image.RaycastTarget) = ("particle/glow", Color.Hex("FFFBE6"), false);
        return glow.At(Alignment.MiddleCenter, 0, 0, GlowSize, GlowSize);
    }

    private object? Cover(float share)
    {
        image_.Color = Color.White with { A = share };
        light_.Alpha = share;
        return null;
    }
}
