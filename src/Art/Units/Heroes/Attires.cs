using System.Numerics;

namespace Art.Units.Heroes;

/// <summary>Everybody's own clothes: each has an outline that nobody else has, even without hat and weapon.</summary>
internal static partial class Attires
{
    internal static readonly Vector3 ink = Colour.Perceptual(.30f, .05f, 300), sea = Colour.Perceptual(.38f, .08f, 255), straw = Colour.Perceptual(.84f, .08f, 88);
    internal static readonly Vector2[] petal = [new(-.045f, .01f), new(.045f, .01f), new(.080f, -.10f), new(.050f, -.185f), new(0, -.22f), new(-.050f, -.185f), new(-.080f, -.10f)];
    internal static readonly Vector2[] feather = [new(-.030f, .01f), new(.030f, .01f), new(.046f, -.08f), new(0, -.20f), new(-.046f, -.08f)];
    internal static readonly Vector2[] strap = [new(-.036f, .01f), new(.036f, .01f), new(.040f, -.16f), new(-.040f, -.16f)];

    public static void Sculpt(UnitDraft draft, Attire attire)
    {
        switch (attire)
        {
            case Attire.Lamplighter: Lamplighter(draft); break;
            case Attire.FeatherCoat: FeatherCoat(draft); break;
            case Attire.Cook: Cook(draft); break;
            case Attire.Admiral: Admiral(draft); break;
            case Attire.LeafMantle: LeafMantle(draft); break;
            case Attire.Petals: Petals(draft); break;
            case Attire.SunKilt: SunKilt(draft); break;
            case Attire.TornCloak: TornCloak(draft); break;
            case Attire.DragonMail: DragonMail(draft); break;
            case Attire.PuffedTrousers: PuffedTrousers(draft); break;
            case Attire.Ruffles: Ruffles(draft); break;
            case Attire.Shawl: Shawl(draft); break;
            case Attire.Scholar: Scholar(draft); break;
            case Attire.Nurse: Nurse(draft); break;
            case Attire.Tailcoat: Tailcoat(draft); break;
            case Attire.Marigold: Marigold(draft); break;
            case Attire.Mermaid: Mermaid(draft); break;
            case Attire.Greatcoat: Greatcoat(draft); break;
            case Attire.Furs: Furs(draft); break;
            case Attire.Shingles: Shingles(draft); break;
            case Attire.Moth: Moth(draft); break;
            case Attire.Ferryman: Ferryman(draft); break;
            case Attire.Tabard: Tabard(draft); break;
            case Attire.Baker: Baker(draft); break;
            case Attire.Courier: Courier(draft, draft.Colours.Second, draft.Colours.Pale); break;
            case Attire.Pupil: Courier(draft, draft.Colours.Main, draft.Colours.Dark); break;
            case Attire.KiteFlyer: KiteFlyer(draft); break;
            case Attire.Dungarees: Dungarees(draft); break;
            case Attire.StarDress: StarDress(draft); break;
            case Attire.Habit: Habit(draft); break;
            case Attire.Minstrel: Minstrel(draft); break;
            case Attire.Beekeeper: Beekeeper(draft); break;
            case Attire.Nightshirt: Nightshirt(draft); break;
            case Attire.Firework: Firework(draft); break;
            case Attire.Gown: Wardrobe.Sculpt(draft, Clothes.Gown); break;
            case Attire.Coat: Wardrobe.Sculpt(draft, Clothes.Coat); break;
            case Attire.Oilskin: Wardrobe.Sculpt(draft, Clothes.Oilskin); break;
        }
    }

    private static Bone Chested(Vector3 _) => Bone.Chest;
}
