using System.Numerics;
using Host;
using static HudLooks;

/// <summary>The stamp on an enemy who has fallen, with the face of whoever has felled him. Several whom one blow fells share one.</summary>
[Template("uis/kor/battle/knockout")]
public class uKnockOut : QelScenelet, ILook
{
    private const int Text = 60200070, SeveralText = 60200071;
    private const float Width = 140, Height = 82, FaceSize = 46;

    // It comes down large, is read, and goes.
    private const float Lands = 0.12f, Largest = 2.2f, Stays = 0.85f, Fades = 0.15f, Tilt = 7;

    // So soon after each other they have been felled together.
    private const float Together = 0.35f;

    private static uKnockOut? last;

    [Set] private QelText word_ = null!;
    [Set] private Image face_ = null!;
    [Set] private CanvasGroup group_ = null!;

    private ZORBattleObject? victor;
    private float age;
    private int count;

    public static void Show(ZORBattleObject fallen, ZORBattleObject by)
    {
        if (last is { } shown && shown != null && shown.IsActiveAndEnabled && shown.victor == by && shown.age < Together)
        {
            shown.count++;
            shown.age = MathF.Min(shown.age, Lands);
            shown.word_.text = string.Format(SeveralText.zorSystemString(), shown.count);
            return;
        }
        if (BattleOverlays.PlaceOf(BattleOverlays.Above(fallen), fallen) is not { } place) return;
        if (BattleOverlays.Take<uKnockOut>() is not { } stamp) return;
        last = stamp;
        (stamp.victor, stamp.age, stamp.count) = (by, 0, 1);
        stamp.word_.text = Text.zorSystemString();
        stamp.face_.ShowPicture(by.SkinTable is { } skin ? IconAtlases.Face($"{skin.Icon}") : null);
        var room = BattleOverlays.Size / 2 - new Vector2(Width, Height) / 2;
        place.Y = MathF.Min(place.Y, BattleOverlays.Ceiling - Height / 2);
        stamp.SceneObject.Rect.AnchoredPosition = Vector2.Round(Vector2.Clamp(place, -room, room));
        stamp.Draw();
    }

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject all).Width(Width).Height(Height);
        group_ = all.AddComponent<CanvasGroup>();
        Whole(all, "ground", "knockout");
        face_ = Icon(all, nameof(face_)).At(Alignment.MiddleLeft, 20, 3, FaceSize, FaceSize);
        word_ = Words(all, nameof(word_), 27).Unbounded().At(Alignment.MiddleCenter, 22, 1, 70, 36);
        return look;
    }

    protected override void OnEnabled() => BattleOverlays.Reads(SceneObject.Rect, true);

    protected override void OnDisabled()
    {
        BattleOverlays.Reads(SceneObject.Rect, false);
        victor = null;
    }

    protected override void OnLateFrame()
    {
        age += QelTime.DeltaTime;
        if (age > Stays) Qel.PoolSystem.At().Push(this);
        else Draw();
    }

    private void Draw()
    {
        float lands = MathF.Min(1, age / Lands);
        group_.Alpha = Math.Clamp(MathF.Min(0.4f + lands, (Stays - age) / Fades), 0, 1);
        Transform.LocalScale = new(float.Lerp(Largest, 1, lands * lands));
        Transform.LocalRotation = Angles.ToRotation(0, 0, Tilt);
    }
}
