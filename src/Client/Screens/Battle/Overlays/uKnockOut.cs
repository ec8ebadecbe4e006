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

    private const float OverHead = 26, Beside = 90;

    // So soon after each other they have been felled together.
    private const float Together = 0.35f;

    private static uKnockOut? last;

    [Set] private QelText word_ = null!;
    [Set] private Image face_ = null!;
    [Set] private CanvasGroup group_ = null!;

    private ZORBattleObject? victor, fallen;
    private Vector2 away;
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
        if (BattleOverlays.Take<uKnockOut>() is not { } stamp) return;
        // One at a time.
        if (last is { } older && older != null && older.IsActiveAndEnabled) older.age = MathF.Max(older.age, Stays - Fades);
        last = stamp;
        (stamp.victor, stamp.fallen, stamp.age, stamp.count) = (by, fallen, 0, 1);
        stamp.word_.text = Text.zorSystemString();
        stamp.face_.ShowPicture(by.SkinTable is { } skin ? IconAtlases.Face($"{skin.Icon}") : null);
        stamp.Choose();
        stamp.Draw();
    }

    // Over him, or else beside or on him: nothing else that is read may be there.
    private void Choose()
    {
        if (PlaceOf(fallen) is not { } body || BattleOverlays.PlaceOf(BattleOverlays.Above(fallen!), fallen) is not { } head) return;
        float over = head.Y - body.Y + OverHead;
        ReadOnlySpan<Vector2> ways = [new(0, over), new(Beside, over / 2), new(-Beside, over / 2), default];
        away = ways[0];
        foreach (var way in ways)
        {
            var place = Inside(body + way);
            if (BattleOverlays.IsRead(place, new(Width, Height), SceneObject.Rect) || uHPBar.IsAt(place, new(FaceSize))) continue;
            away = way;
            return;
        }
    }

    private static Vector2? PlaceOf(ZORBattleObject? unit) =>
        unit != null && unit.ModelData != null
            ? BattleOverlays.PlaceOf(Vector3.Lerp(BattleOverlays.Below(unit), BattleOverlays.Above(unit), 0.5f), unit)
            : null;

    private static Vector2 Inside(Vector2 place)
    {
        var room = (BattleOverlays.Size - new Vector2(Width, Height)) / 2;
        return Vector2.Clamp(place, -room, room with { Y = BattleOverlays.Ceiling - Height / 2 });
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
        (victor, fallen) = (null, null);
    }

    protected override void OnLateFrame()
    {
        age += QelTime.DeltaTime;
        if (age > Stays) Qel.PoolSystem.At().Push(this);
        else Draw();
    }

    private void Draw()
    {
        // He flies from the blow, and takes it along until he has gone.
        if (fallen is { IsDead: true } && PlaceOf(fallen) is { } body)
            SceneObject.Rect.AnchoredPosition = Vector2.Round(Inside(body + away));
        float lands = MathF.Min(1, age / Lands);
        group_.Alpha = Math.Clamp(MathF.Min(0.4f + lands, (Stays - age) / Fades), 0, 1);
        Transform.LocalScale = new(float.Lerp(Largest, 1, lands * lands));
        Transform.LocalRotation = Angles.ToRotation(0, 0, Tilt);
    }
}
