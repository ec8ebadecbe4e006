using System.Numerics;
using Art.Scenery;
using Host.Desktop.Bodies;
using Host.Desktop.Graphics;

namespace Host.Desktop.Pictures;

/// <summary>Places without people.</summary>
internal sealed partial class ScenePainter
{
    /// <summary>How high the eye is before people who stand on the ground, for their own pictures and for the place behind them.</summary>
    public const float LevelHeight = .9f;

    private void Paint(PictureKind kind, PlaceBody place, string cast, Target picture)
    {
        var (mark, camera) = (place.Place.Landmark, place.Place.Camera);
        float side = SideOf(mark), aspect = Aspect(kind);
        switch (kind)
        {
            case LandmarkPicture row:
                float away = row.Seen / 2 / MathF.Tan(Angle / 2 * Angles.Degree) * side;
                var to = mark + new Vector3(-row.Aside * side, row.Middle, 0);
                PaintPlace(place, EyeAt(to - new Vector3(away * .2f, -row.Rise, away), to, aspect), picture);
                break;
            case PlacePicture { From: { } from } row:
                var mirrored = new Vector3(side, 1, side);
                PaintPlace(place, EyeAt(from * mirrored, row.To * mirrored, aspect), picture);
                break;
            case BackdropPicture row:
                var eye = Eye.Level(new(mark.X + row.Aside, LevelHeight, -row.Distance * side), side, row.Distance, row.Middle, row.Seen, aspect, Far);
                PaintPlace(place, eye, picture);
                break;
            case CastlePicture row:
                var (castle, size) = Places.CastleOfWar(cast[0] - '0', row.IsHostile);
                PaintPlace(place, EyeAt(castle + size * new Vector3(-.4f, 2.6f, -5.6f), castle + size * new Vector3(-1.3f, 1.35f, 0), aspect), picture);
                break;
            case HostPicture:
                const float High = 9, Upwards = .36f;
                var sky = new Vector3(mark.X, High, 0);
                PaintPlace(place, EyeAt(sky, sky + new Vector3(0, Upwards, side), aspect), picture);
                break;
            default:
                // A map is higher than what its camera sees, for screens of any shape.
                const float Higher = 960f / 720;
                float angle = kind is MapPicture ? 2 * MathF.Atan(MathF.Tan(camera.Angle / 2 * Angles.Degree) * Higher) / Angles.Degree : Angle;
                places.Draw(place, EyeAt(camera.Eye, camera.Target, aspect, angle: angle), Light.OfScene(null, place.Place), picture, picture.Height);
                break;
        }
        Soften(picture, kind.Blur);
    }
}
