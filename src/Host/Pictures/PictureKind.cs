using System.Numerics;

namespace Host;

/// <summary>A kind of painted picture. Its name stands before what is painted: "portrait/poster/hall_maps/MODEL". All kinds are rows of
/// <see cref="PictureKinds"/>; each type of row has an arrangement of its own.</summary>
public abstract record PictureKind(string Name, int Width, int Height)
{
    public const string Folder = "portrait/";

    /// <summary>How often the place behind whoever is there is made half as large and stretched again, which puts it out of focus.</summary>
    public int Blur { get; init; }

    /// <summary>Whether the steps of edges are smoothed, for a picture that is stretched behind words and lists.</summary>
    public bool IsSmooth { get; init; }

    /// <summary>What is painted in place of this one for up to so many pixels on the screen.</summary>
    public (float UpTo, PictureKind Kind)? Smaller { get; init; }

    /// <param name="what">As the type of the row says.</param>
    public Sprite Of(string what) => new($"{Folder}{Name}/{what}", new(Width, Height));
}

/// <summary>What a place is known by: "PLACE".</summary>
/// <param name="Seen">How many metres of height the picture shows there.</param>
/// <param name="Middle">How high its middle is above the landmark's foot.</param>
/// <param name="Aside">How far to the right of the middle the landmark is.</param>
/// <param name="Rise">How much higher than the middle the eye is.</param>
public sealed record LandmarkPicture(string Name, int Width, int Height, float Seen, float Middle, float Aside = 0, float Rise = .6f)
    : PictureKind(Name, Width, Height);

/// <summary>A place as its own camera sees it, or from one point towards another: "PLACE".</summary>
public sealed record PlacePicture(string Name, int Width, int Height, Vector3? From = null, Vector3 To = default) : PictureKind(Name, Width, Height);

/// <summary>What lies behind people who stand on the ground, whose own pictures are laid over it: "PLACE".</summary>
/// <param name="Distance">From the eye to them.</param>
/// <param name="Seen">How many metres of height the picture shows there, and how high its middle is.</param>
/// <param name="Aside">How far to the left of the picture's middle they stand.</param>
public sealed record BackdropPicture(string Name, int Width, int Height, float Distance, float Seen, float Middle, float Aside = 0)
    : PictureKind(Name, Width, Height);

/// <summary>A castle of the guild war: "warfield/NUMBER".</summary>
public sealed record CastlePicture(string Name, int Width, int Height, bool IsHostile) : PictureKind(Name, Width, Height);

/// <summary>The land of a chapter with its road: "LAND/COURSE". As large as the screen, so only one is kept at a time.</summary>
public sealed record MapPicture(string Name, int Width, int Height) : PictureKind(Name, Width, Height);

/// <summary>Who waits at a stop of a chapter's road: "LAND/COURSE/STOP+MODEL".</summary>
public sealed record MapStopPicture(string Name, int Width, int Height) : PictureKind(Name, Width, Height);

/// <summary>How people are seen before what their place is known by.</summary>
/// <param name="Seen">How much height the picture shows, and how high its lower edge is, as shares of the tallest one's height.</param>
/// <param name="At">Where they stand, and where the landmark is: -1 is the picture's left edge, 1 its right one.</param>
/// <param name="Apart">How far from their middle the outermost of several stand.</param>
public readonly record struct Framing(float Seen, float Edge, float At, float Landmark, float Apart = 0);

/// <summary>Who is at a place, before what it is known by: "PLACE/MODEL+MODEL".</summary>
/// <param name="Person">Somebody alone. What is left out for a creature or for several is the same.</param>
public sealed record PeoplePicture(string Name, int Width, int Height, Framing Person, Framing? Creature = null, Framing? People = null)
    : PictureKind(Name, Width, Height)
{
    /// <summary>Two alone fight each other.</summary>
    public Framing? Duel { get; init; }

    /// <summary>How far every second one stands behind the others.</summary>
    public float Behind { get; init; }

    /// <summary>How high the eye is, as a share of the height of the picture's middle. Who is seen from below looks great.</summary>
    public float EyeHeight { get; init; } = 1;

    /// <summary>What a person does, and how far he turns to the right for it, in degrees.</summary>
    public (string Posture, float Turn)? Deed { get; init; }

    /// <summary>How strongly the edges of people shine, and how bright creatures are: bare stone and glowing eyes need less light.</summary>
    public float Rim { get; init; } = 1.5f;
    public float CreatureLight { get; init; } = .72f;

    /// <summary>He stands in the light, and his place in the dark.</summary>
    public bool IsLitAlone { get; init; }
}

/// <summary>Where somebody stands on the ground: to the right, away from the eye, and turned from it in degrees.</summary>
public readonly record struct Stance(float Right, float Back, float Turn, Posture Posture);

/// <summary>A party of any size on the ground of a place: "PLACE/MODEL+MODEL".</summary>
/// <param name="Seen">How many metres of height the picture shows, how high its middle is, and how much higher the eye.</param>
/// <param name="Landmark">Where that is: -1 is the picture's left edge, 1 its right one.</param>
/// <param name="Stances">The first is that of the first model.</param>
public sealed record PartyPicture(string Name, int Width, int Height, float Seen, float Middle, float Rise, float Landmark, Stance[] Stances)
    : PictureKind(Name, Width, Height)
{
    /// <summary>The first model lies on the ground between the others.</summary>
    public bool HasFallen { get; init; }
}

/// <summary>Who does something together, each with a posture or a thing: "PLACE/waving:MODEL+thing:trophy+MODEL".</summary>
/// <param name="Turn">How far those at the sides look to the middle, in degrees.</param>
/// <param name="Apart">How many metres neighbours stand from each other.</param>
public sealed record TableauPicture(string Name, int Width, int Height, float Turn, float Apart) : PictureKind(Name, Width, Height);

/// <summary>A place with its host right before the landmark, and maybe a thing beside him: "PLACE/MODEL+POSTURE+THING", "PLACE", "PLACE/clear" for
/// the place in focus, or "PLACE/sky". Measured in heights of the picture.</summary>
/// <param name="At">How far from the left edge he stands.</param>
/// <param name="Left">From where to where he may reach.</param>
/// <param name="Feet">How high his feet are, and how high he may be.</param>
public sealed record HostPicture(string Name, int Width, int Height, float At, float Left, float Right, float Feet, float Highest)
    : PictureKind(Name, Width, Height)
{
    /// <summary>He stands on a podium, before a place in focus.</summary>
    public bool HasPodium { get; init; }

    /// <summary>What he has won shines beside him in the dusk.</summary>
    public bool HasPrize { get; init; }
}

/// <summary>Somebody who presents goods: "PLACE/GOODS+MODEL".</summary>
/// <param name="Low">How high the picture's lower edge is.</param>
/// <param name="Highest">How high the upper edge may be; in low pictures faces come before hats.</param>
/// <param name="Above">What is free above his head.</param>
/// <param name="At">Where the goods are: -1 is the picture's left edge, 1 its right one.</param>
/// <param name="Landmark">How far to the left of them the landmark is, in heights of the picture.</param>
public sealed record OfferPicture(string Name, int Width, int Height, float Low, float Highest, float Above, float At, float Landmark)
    : PictureKind(Name, Width, Height);

/// <summary>Somebody without a place: "MODEL" or "POSTURE:MODEL".</summary>
public abstract record FigurePicture(string Name, int Width, int Height, string Posture) : PictureKind(Name, Width, Height)
{
    /// <summary>How wide the dark line around him is, in pixels of the finished picture's double.</summary>
    public float Outline { get; init; } = 5;
}

/// <summary>A face, with room for the stars of a card below its chin.</summary>
public sealed record HeadPicture(string Name, int Size) : FigurePicture(Name, Size, Size, "looking");

/// <summary>How high a picture's middle is, and how much height it shows.</summary>
public readonly record struct Cut(float Middle, float Seen);

/// <summary>A part of somebody.</summary>
/// <param name="Person">In metres, for somebody of usual height.</param>
/// <param name="Creature">As shares of its height.</param>
/// <param name="Hat">For who wears a high one, if he is seen in another way.</param>
public sealed record PartPicture(string Name, int Width, int Height, string Posture, Cut Person, Cut Creature, Cut? Hat = null)
    : FigurePicture(Name, Width, Height, Posture)
{
    /// <summary>What he holds out to his sides is seen whole.</summary>
    public bool IsWide { get; init; }
}

/// <summary>Somebody from head to foot.</summary>
public sealed record WholePicture(string Name, int Width, int Height, string Posture = "upright") : FigurePicture(Name, Width, Height, Posture)
{
    /// <summary>He fills the picture, however small he is; otherwise his feet are at the same height as those of others.</summary>
    public bool IsFilled { get; init; }

    /// <summary>He stands as it suits what he wears, and as large as others: what he holds may leave the picture at its sides.</summary>
    public bool IsCostume { get; init; }

    public bool HasShadow { get; init; }

    /// <summary>How much higher than the picture's middle the eye is.</summary>
    public float Rise { get; init; } = 1;

    /// <summary>One violet shape with an edge that glows, for somebody who isn't known yet.</summary>
    public bool IsSecret { get; init; }
}

/// <summary>Somebody on the ground of a <see cref="PictureKinds.DuelGround"/>, in the light of what happens there.</summary>
public sealed record DuelPicture(string Name, int Width, int Height, string Posture) : FigurePicture(Name, Width, Height, Posture);

public enum ThingView { Free, OnCard, OnAnvil, OnTable }

/// <summary>A thing without a place: "sword_gold".</summary>
public sealed record ThingPicture(string Name, int Size, ThingView View) : PictureKind(Name, Size, Size)
{
    /// <summary>Only its shape, in gold, while nobody knows what it will be.</summary>
    public bool IsShape { get; init; }
}
