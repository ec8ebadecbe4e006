using System.Numerics;
using Art.Meshes;

namespace Art.Units.Heroes;

internal enum Outfit { Armour, Robe, Tunic }

/// <summary>What each class wears and carries.</summary>
internal static class ClassLook
{
    public static Outfit OutfitOf(UnitClass c) => c switch
    {
        UnitClass.Mage or UnitClass.Priest => Outfit.Robe,
        UnitClass.Knight or UnitClass.Guard or UnitClass.Lancer => Outfit.Armour,
        _ => Outfit.Tunic,
    };

    /// <summary>The set of clips, by the way the weapon is held.</summary>
    public static string MovesOf(UnitDraft d) => d.Spec.Class switch
    {
        _ when d.Spec.Carries is not null => "common",
        UnitClass.Mage when d.Has(Belongings.Bucket) => "bucket",
        UnitClass.Mage or UnitClass.Priest => "staff",
        UnitClass.Bard => "lute",
        UnitClass.Ranger => "bow",
        UnitClass.Guard => "heavy",
        UnitClass.Lancer => "spear",
        UnitClass.Rogue => "dagger",
        _ => "sword",
    };

    public static BodyBuild BuildFor(UnitDraft d) => d.Spec.Class switch
    {
        _ when d.Spec.Person?.Age == Age.Child => BodyBuild.Small,
        UnitClass.Guard => BodyBuild.Broad,
        UnitClass.Knight => d.Pick(30, BodyBuild.Slim, BodyBuild.Broad, BodyBuild.Tall),
        UnitClass.Lancer => d.Pick(30, BodyBuild.Slim, BodyBuild.Tall, BodyBuild.Tall),
        UnitClass.Rogue or UnitClass.Ranger => d.Pick(30, BodyBuild.Slim, BodyBuild.Slim, BodyBuild.Tall),
        _ => d.Pick(30, BodyBuild.Slim, BodyBuild.Slim, BodyBuild.Tall, BodyBuild.Broad),
    };

    /// <summary>What people wear of whom no story tells; null is what the class wears.</summary>
    public static Attire? AttireFor(UnitDraft d) => d.Spec.Class switch
    {
        UnitClass.Mage => d.Pick<Attire?>(31, Attire.StarDress, Attire.Pupil, Attire.Gown, null),
        UnitClass.Priest => d.Pick<Attire?>(31, Attire.Habit, Attire.Gown, null),
        UnitClass.Bard => d.Pick<Attire?>(31, Attire.Minstrel, Attire.Dungarees, Attire.StarDress, null),
        UnitClass.Rogue or UnitClass.Ranger => d.Pick<Attire?>(31, Attire.Courier, Attire.KiteFlyer, Attire.Dungarees, null),
        UnitClass.Knight => d.Pick<Attire?>(31, Attire.Tabard, null),
        _ => null,
    };

    public static HairStyle HairFor(UnitDraft d) => d.Spec.Person?.IsMan == true
        ? d.Pick(2, HairStyle.Crop, HairStyle.Short, HairStyle.Spiky, HairStyle.Curls)
        : (HairStyle)(int)(d.Chance(2) * (int)HairStyle.Crop);

    public static Headwear HeadwearFor(UnitDraft d) => d.Spec.Class switch
    {
        UnitClass.Knight => d.Pick(11, Headwear.PlumedHelm, Headwear.PlumedHelm, Headwear.Circlet, Headwear.WingedHelm, Headwear.None),
        UnitClass.Mage => d.Pick(11, Headwear.PointedHat, Headwear.PointedHat, Headwear.Hood, Headwear.StarPins),
        UnitClass.Ranger => d.Pick(11, Headwear.FeatherBand, Headwear.FeatherCap, Headwear.Hood, Headwear.LeafWreath),
        UnitClass.Priest => d.Pick(11, Headwear.Veil, Headwear.Halo, Headwear.LeafWreath, Headwear.Mitre),
        UnitClass.Rogue => d.Pick(11, Headwear.Headband, Headwear.Hood, Headwear.Goggles, Headwear.None),
        UnitClass.Guard => d.Pick(11, Headwear.HornedHelm, Headwear.PotHelm, Headwear.PotHelm, Headwear.Headband),
        UnitClass.Lancer => d.Pick(11, Headwear.WingedCirclet, Headwear.WingedHelm, Headwear.Circlet),
        _ => d.Pick(11, Headwear.FeatherCap, Headwear.Beret, Headwear.LeafWreath, Headwear.Crown),
    };

    public static bool HasCape(UnitDraft d) => !d.Has(Belongings.MothWings) && d.Spec.Person?.Headwear != Headwear.Fox &&
        (d.Spec.Class is UnitClass.Knight or UnitClass.Lancer or UnitClass.Priest or UnitClass.Ranger || d.Chance(9) < .3f);

    public static void Arm(UnitDraft d)
    {
        if (d.Spec.Carries is { } thing)
        {
            CarriedThings.Sculpt(d, thing);
            return;
        }
        if (d.Has(Belongings.Bucket)) Hold(d, Side.Left, _ => Tools.Bucket(d), 55);
        int shape = (int)(d.Chance(20) * 3);
        switch (d.Spec.Class)
        {
            case UnitClass.Knight:
                Hold(d, Side.Right, w => w.Sword(shape, 1.05f));
                Hold(d, Side.Left, w => w.Shield(shape, 1));
                break;
            case UnitClass.Guard:
                Hold(d, Side.Right, w =>
                {
                    if (d.Has(Belongings.Pan)) Tools.Pan(d);
                    else if (d.Has(Belongings.Oar)) Tools.Oar(d);
                    else w.HammerOrAxe(shape);
                });
                Hold(d, Side.Left, w => w.Shield(shape + 1, 1.35f));
                break;
            case UnitClass.Lancer:
                Hold(d, Side.Right, w => w.Spear(shape));
                break;
            case UnitClass.Mage when d.Has(Belongings.StarNet):
                Hold(d, Side.Right, _ => Tools.StarNet(d));
                break;
            case UnitClass.Mage:
                Hold(d, Side.Right, w => w.Staff(d.Has(Belongings.Orrery) ? 3 : shape));
                break;
            case UnitClass.Priest:
                Hold(d, Side.Right, w => w.Sceptre());
                if (!d.Has(Belongings.Bucket)) Hold(d, Side.Left, w => w.Book(), 60);
                break;
            case UnitClass.Bard when d.Has(Belongings.Apron): // serves customers with both hands
                break;
            case UnitClass.Bard when d.Has(Belongings.Pipes):
                Tools.Pipes(d);
                break;
            case UnitClass.Bard when d.Has(Belongings.Drum) || d.Has(Belongings.Bell):
                if (d.Has(Belongings.Drum)) PersonalItems.Drum(d);
                foreach (Side side in Side.Both) Hold(d, side, w => w.Drumstick());
                break;
            case UnitClass.Bard:
                // Hangs on a strap, the neck towards the left shoulder.
                d.On(Bone.Chest).Push(new Vector3(-.055f, .735f, .215f), 6, 4, 58);
                new Weapons(d).Lute();
                d.Shape.Pop();
                break;
            case UnitClass.Ranger:
                Hold(d, Side.Left, w => w.Bow());
                if (!d.Has(Belongings.Rockets)) Quiver.Sculpt(d);
                break;
            case UnitClass.Rogue when d.Has(Belongings.Jewels):
                Hold(d, Side.Right, _ => Tools.Loupe(d));
                Hold(d, Side.Left, _ => Tools.JewelBox(d), 60);
                break;
            case UnitClass.Rogue:
                Hold(d, Side.Right, w => w.Sword(shape, .62f));
                Hold(d, Side.Left, w => w.Sword(shape, .62f));
                break;
        }
    }

    /// <summary>Whether nothing lies in that hand.</summary>
    public static bool HasFreeHand(UnitDraft d, Side side) => d.Spec.Species is null && d.Spec.Class switch
    {
        _ when d.Spec.Carries is { } thing => CarriedThings.LeavesFree(thing, side),
        UnitClass.Bard => !d.Has(Belongings.Drum) && !d.Has(Belongings.Bell) && !d.Has(Belongings.Pipes),
        UnitClass.Lancer or UnitClass.Mage => side == Side.Left && !d.Has(Belongings.Bucket),
        UnitClass.Ranger => side == Side.Right,
        _ => false,
    };

    /// <summary>Weapons are modelled upright with the grip at 0 and then laid forward into the fist.</summary>
    public static void Hold(UnitDraft d, Side side, Action<Weapons> weapon, float tilt = 90)
    {
        d.On(side.Item).Push(GeometryBuilder.Turn(tilt, 0, 0) * Matrix4x4.CreateTranslation(side.Sign * .295f, .485f, .02f));
        weapon(new Weapons(d));
        d.Shape.Pop();
    }
}
