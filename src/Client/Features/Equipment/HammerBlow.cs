/*
 * Plays an endless hammer strike over a piece, with a flash and flying sparks at the moment of
 * contact. On builds the parts as children of the piece and hands them to the component. Work,
 * started when the component is enabled, then poses the hammer and the flash in each frame and
 * leaves the sparks to Fly. All poses are computed from the time within the cycle, so nothing but
 * the passed time is carried from frame to frame.
 */
using System.Collections;
using System.Numerics;
using Host;

/// <summary>A smith's hammer strikes a piece again and again, and sparks fly.</summary>
public class HammerBlow : Component
{
    /// <summary>
    /// One cycle: the hammer falls until 0.13 s, rebounds and rests until 0.88 s, and is lifted
    /// until 1.9 s. Sparks fly from 0.13 s to 1.13 s, so they are gone before the next blow.
    /// </summary>
    private const float CycleTime = 1.9f, FallTime = 0.13f, RestTime = 0.75f, RaisedAngle = -20, ReboundAngle = 9, SparkTime = 1;
    private const float Size = 180, SparkFall = 150;
    private const int Sparks = 14;

    /// <summary>Where the hammer meets the piece, from the piece's middle, and how far from there the middle of the head is then.</summary>
    private static readonly Vector2 blow = new(14, 58), beside = new(-44, 36);

    /// <summary>Shares of the hammer's picture: its head, and the end of the handle, around which it turns.</summary>
    private static readonly Vector2 head = new(0.69f, 0.725f), hand = new(0.22f, 0.16f);

    private static readonly Color heat = Color.Hex("FFC25A"), white = Color.Hex("FFF2CC");

    [Set] private UIRect hammer_, flash_;
    [Set] private UIRect[] sparks_ = [];

    public static void On(SceneObject piece)
    {
        var place = new SceneObject("blow", piece, ui: true);
        place.Put(piece, Alignment.MiddleCenter, blow.X, blow.Y, 0, 0);
        var strike = place.AddComponent<HammerBlow>();
        strike.flash_ = Shine(place, "rays", 300, heat).Rect;
        strike.sparks_ = new UIRect[Sparks];
        for (int i = 0; i < Sparks; i++) strike.sparks_[i] = Shine(place, "spark", 34 + i % 4 * 12, i % 3 > 0 ? heat : white).Rect;
        var hammer = new SceneObject("hammer", place, ui: true);
        Looks.Show(hammer.AddComponent<Image>(), PictureKinds.Thing.Of("hammer_silver"));
        hammer.Put(place, Alignment.MiddleCenter, 0, 0, Size, Size);
        hammer.Rect.Pivot = hand;
        // The pivot is now the end of the handle, so this places the hand. Work turns the picture
        // by 180 degrees at contact, which puts the head at the hand minus (head - hand) * Size,
        // and that is exactly beside.
        hammer.Rect.AnchoredPosition = (head - hand) * Size + beside;
        strike.hammer_ = hammer.Rect;
    }

    protected override void OnEnabled() => StartTask(Work());

    private static Image Shine(SceneObject place, string particle, float size, Color colour)
    {
        var image = new SceneObject(particle, place, ui: true).AddComponent<Image>();
        image.Put(place, Alignment.MiddleCenter, 0, 0, size, size);
        image.Sprite = "particle/" + particle;
        image.Color = colour;
        image.Additive = 1;
        image.RaycastTarget = false;
        return image;
    }

    private IEnumerator Work()
    {
        for (float passed = 0; ; passed += Clock.UnscaledDelta)
        {
            float time = passed % CycleTime, since = time - FallTime;
            // The squared time makes the fall speed up. The rebound starts at 0 and has all but
            // died away after 0.75 s, so the lift can start from 0 without a visible jump, and it
            // ends at the raised angle where the next fall begins.
            float angle =
                since < 0 ? float.Lerp(RaisedAngle, 0, time * time / (FallTime * FallTime))
                : since < RestTime ? -ReboundAngle * MathF.Abs(MathF.Sin(since * 9)) * MathF.Exp(-since * 6)
                : Ease.Evaluate(EaseType.OutQuint, 0, RaisedAngle, (since - RestTime) / (CycleTime - FallTime - RestTime));
            hammer_.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, 0, (180 + angle) * Angles.Degree);
            float flash = since < 0 ? 0 : MathF.Max(0, 1 - since / 0.5f);
            flash_.LocalScale = new(flash, flash, 1);
            // During the fall since is negative, which keeps the sparks hidden.
            for (int i = 0; i < sparks_.Length; i++) Fly(i, since / SparkTime);
            yield return null;
        }
    }

    /// <summary>Away from the blow, most of them upwards, and down again.</summary>
    private void Fly(int number, float way)
    {
        bool flies = way is >= 0 and < 1;
        sparks_[number].SceneObject.SetActive(flies);
        if (!flies) return;
        // Steps of 0.618 scatter neighbouring sparks over -35 to 215 degrees. Spark 1 flies at
        // 119.5 degrees with a reach of 127; halfway through its time it has covered three
        // quarters of that and dropped by 37.5.
        float angle = (number * 0.618f % 1 * 250 - 35) * Angles.Degree, far = (90 + number * 37 % 80) * (1 - (1 - way) * (1 - way));
        sparks_[number].AnchoredPosition = new(MathF.Cos(angle) * far, MathF.Sin(angle) * far - way * way * SparkFall);
        float size = MathF.Sqrt(1 - way);
        sparks_[number].LocalScale = new(size, size, 1);
    }
}
