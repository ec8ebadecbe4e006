/*
 * Builds a horned brawler into a UnitDraft, in one of two forms decided by whether Spec.Person is
 * null. Without a person, Spec.Element picks the skin, and Trade adds the marks and the tool of
 * that element; with one, Court supplies clothes and Club the weapon. Sculpt settles colours and
 * measures first, then runs head, horns and ears, body and limbs, and puts something in the right
 * hand last. The helpers share the draft, including the bone and paint that an earlier call left
 * in force, so moving a statement can recolour or rebind what follows.
 */
using System.Numerics;
using Art.Meshes;
using Art.Units.Heroes;

namespace Art.Units.Creatures;

/// <summary>A small horned brawler with a large nose. What he strikes with, and what sticks to him, tells where he comes from.</summary>
internal static class Imp
{
    private static readonly Vector3 fur = Colour.Perceptual(.36f, .05f, 40), ivory = new(.96f, .90f, .78f);

    /// <summary>
    /// The values set first are those of the imp without a person. The block for a person
    /// overwrites Crown and Height, so it has to stay below them.
    /// </summary>
    public static void Sculpt(UnitDraft draft)
    {
        draft.Height = 1.70f;
        draft.Moves = "sword";
        draft.Crown = (Bone.Head, new(0, 1.42f, .02f), .13f);
        // A person's skin follows the hue in the draft's colours and ignores the element.
        // Otherwise the last arm takes Dark along with any element not named, as the default case
        // in Trade does.
        Vector3 skin = draft.Spec.Person is not null ? Colour.Perceptual(.62f, .13f, draft.Colours.Hue) : draft.Spec.Element switch
        {
            Element.Fire => Colour.Perceptual(.60f, .155f, 30),
            Element.Water => Colour.Perceptual(.66f, .115f, 225),
            Element.Wood => Colour.Perceptual(.66f, .130f, 122),
            Element.Light => Colour.Perceptual(.78f, .120f, 78),
            _ => Colour.Perceptual(.52f, .125f, 295),
        };
        if (draft.Spec.Person is { } person)
        {
            // A person without a stated build counts as Slim.
            draft.Body = BodyShape.Of(person.Build ?? BodyBuild.Slim);
            // Features and PersonalItems receive only the draft, so the skin must be stored in its
            // colours before they run. Without a person the draft's own skin colour is left alone,
            // which is why the helpers below take skin as a parameter.
            draft.Colours = draft.Colours with { Skin = skin };
            Features.Sculpt(draft);
            PersonalItems.Sculpt(draft);
            draft.Crown = (Bone.Head, new(0, 1.41f, .01f), .21f);
            draft.Height = 1.45f;
        }
        Heroes.Head.Sculpt(draft, skin);
        HornsAndEars(draft, skin);
        Body(draft, skin);
        foreach (Side side in Side.Both) Limb(draft, side, skin);
        // The tool comes from the element or from the person, never both. Trade makes its own call
        // to ClassLook.Hold.
        if (draft.Spec.Person is null) Trade(draft, skin);
        else ClassLook.Hold(draft, Side.Right, _ => Club(draft));
    }

    private static void HornsAndEars(UnitDraft draft, Vector3 skin)
    {
        // A king's grow beside his crown.
        (float root, float bend, float tip) = draft.Spec.Person is null ? (.13f, .20f, .17f) : (.25f, .42f, .41f);
        foreach (Side side in Side.Both)
        {
            float s = side.Sign;
            // The last radius is 0, which draws the ear out to a point; the horns end the same
            // way. Multiplying by s mirrors the shape for the other side.
            draft.On(side.Ear).Paint(skin, skin * .7f).Tube(10, 8, [new(s * .26f, 1.17f, 0), new(s * .44f, 1.24f, -.04f), new(s * .62f, 1.34f, -.08f)], [.065f, .105f, 0], 1, .35f);
            draft.Shape.Paint(Colour.Lighter(skin, .45f), skin).Push(new Vector3(s * .43f, 1.235f, .010f), 0, s * 10, s * -66).Leaf([new(0, -.115f), new(.050f, -.01f), new(0, .15f), new(-.050f, -.01f)], .012f).Pop();
            // Trade grows branches in place of these horns. The skip stands after the ears because
            // a Wood imp still needs them.
            if (draft.Spec.Element == Element.Wood && draft.Spec.Person is null) continue;
            // A person has ivory horns whatever the element, so the element is looked at only when
            // there is no person.
            Vector3 horn = draft.Spec.Person is not null ? ivory : draft.Spec.Element switch { Element.Light => draft.Colours.Trim, Element.Dark => new(.34f, .28f, .44f), _ => ivory };
            // The further out the root, the lower it starts, to follow the round of the head: .13
            // gives a height of 1.42, and .25 gives 1.36.
            draft.On(Bone.Head).Paint(horn, horn * new Vector3(.58f, .47f, .52f), .3f)
                .Tube(10, 9, [new(s * root, 1.485f - root / 2, .06f), new(s * bend, 1.56f, .07f), new(s * tip, 1.70f, .02f)], [.070f, .048f, 0]);
        }
        // Nose and mane belong to the imp without a person; for a person this method ends with the
        // horns.
        if (draft.Spec.Person is not null) return;
        Vector3 nose = Vector3.Lerp(skin, new(.90f, .36f, .34f), .45f);
        draft.On(Bone.Head).Paint(Colour.Lighter(nose, .22f), nose * .8f, .2f).Ball(new(0, 1.125f, .300f), new Vector3(.062f, .052f, .058f), 12, 8);
        draft.Shape.Paint(fur, fur * .7f);
        // Five tufts run over the head from front to back, each lower and tipped further. The
        // first stands at height 1.43, Z .03, tilt -18; the last at 1.29, -.27 and -106.
        for (int i = 0; i < 5; i++)
            draft.Shape.Push(new Vector3(0, 1.43f - i * .035f, .03f - i * .075f), -18 - i * 22, 90, 0, 1.1f).Leaf([new(-.060f, -.03f), new(.060f, -.03f), new(.05f, .18f)], .032f).Pop();
    }

    /// <summary>
    /// Torso and clothing. With a person Court replaces all of it, so belly, pelts and tail appear
    /// only without one.
    /// </summary>
    private static void Body(UnitDraft draft, Vector3 skin)
    {
        if (draft.Spec.Person is not null)
        {
            Court(draft);
            return;
        }
        Vector3 leather = draft.Colours.Leather, belly = Colour.Lighter(skin, .45f), pelt = Colour.Perceptual(.62f, .06f, 62);
        // Profile points are radius and height. The radius of 0 at .50 closes the bottom, while
        // the top stays open at .89, under the head.
        draft.On(Bone.Chest).Paint(skin, skin * .72f).Lathe(new LatheShape(1, .94f), 20, 8, new(0, .50f), new(.185f, .54f), new(.205f, .66f), new(.165f, .80f), new(.08f, .89f));
        draft.Shape.Paint(belly, belly * .88f).Ball(new(0, .665f, .070f), new Vector3(.155f, .135f, .145f), 15, 9);
        // A pelt around the neck, another one around the hips, and a belt with a buckle as large as his mouth.
        for (int i = 0; i < 9; i++)
        {
            // Nine steps of 40 degrees close the circle, with 0 facing forward. Changing the count
            // means changing the step.
            float around = i * 40;
            (float sin, float cos) = MathF.SinCos(around * Curve.Degree);
            Vector3 hair = i % 2 == 0 ? pelt : pelt * .82f;
            // The bone is chosen from the sideways position of the tuft, so that the collar
            // follows the shoulders and not just the chest.
            draft.On(Tailor.Shouldered(new(sin * .2f, 0, 0))).Paint(Colour.Lighter(hair, .2f), hair * .62f).Push(new Vector3(sin * .13f, .885f, cos * .115f), -42, around, 0, 1.15f)
                .Leaf([new(-.062f, .02f), new(.062f, .02f), new(.045f, -.085f), new(0, -.150f), new(-.045f, -.085f)], .026f).Pop();
            // The bone comes from the tuft's direction around the hips, so that the fringe moves
            // with the skirt bones.
            draft.On(Skeleton.SkirtOf(sin, cos)).Paint(Colour.Lighter(fur, .12f), fur * .6f).Push(new Vector3(sin * .19f, .535f, cos * .175f), -16, around, 0, 1.05f)
                .Leaf([new(-.080f, .02f), new(.080f, .02f), new(.065f, -.11f), new(0, -.185f), new(-.065f, -.11f)], .026f).Pop();
        }
        draft.On(Bone.Hips).Paint(leather, leather * .6f, .2f).Lathe(new LatheShape(1, .94f, Straight: true), 20, 3, new(.18f, .515f), new(.212f, .520f), new(.212f, .575f), new(.18f, .58f));
        // Centred on the belt, which spans .515 to .58, and set just in front of it: the belt
        // reaches .212 * .94 = .199 forward, the buckle sits at .205.
        draft.Shape.Paint(draft.Colours.Trim, draft.Colours.Trim * .65f, .85f).Push(new Vector3(0, .547f, .205f)).Leaf(Outline.Star(8, .062f, .056f), .028f).Pop();
        // The cuts fall between the path's points: -.16 goes to Tail1, -.34 to Tail2, and -.50 and
        // -.56 to Tail3.
        draft.On(Bone.Tail1).Paint(skin, skin * .7f).Tube(9, 8, [new(0, .50f, -.16f), new(.06f, .42f, -.34f), new(-.03f, .50f, -.50f), new(.02f, .66f, -.56f)], [.045f, .034f, .028f, .020f])
            .Rebind(p => p.Z > -.26f ? Bone.Tail1 : p.Z > -.46f ? Bone.Tail2 : Bone.Tail3);
        // Starts at the last point of the tail's path and shares its bone, so the tuft stays on
        // the tip. Move both together.
        draft.On(Bone.Tail3).Paint(fur, fur * .7f).Push(new Vector3(.02f, .66f, -.56f), 0, 90, 0).Leaf([new(-.075f, 0), new(.075f, 0), new(0, .15f)], .030f).Pop();
    }

    /// <summary>A king's waistcoat over too much pudding, and what goes with it.</summary>
    private static void Court(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        Vector3 velvet = Colour.Perceptual(.40f, .14f, 290), brocade = Colour.Perceptual(.58f, .19f, 18), gold = Colour.Lighter(c.Trim, .1f);
        draft.On(Bone.Chest).Paint(Colour.Lighter(velvet, .14f), velvet * .66f, .1f).Lathe(new LatheShape(1, .96f), 20, 8, new(0, .50f), new(.175f, .53f), new(.190f, .65f), new(.155f, .80f), new(.08f, .89f));
        draft.Shape.Paint(gold, c.Trim * .65f, .8f);
        // The waistcoat's front lies at about .190 * .96 = .182, so buttons at .183 stand half out
        // of it. A wider waistcoat would swallow them.
        foreach (float y in (ReadOnlySpan<float>)[.735f, .665f, .595f]) draft.Shape.Ball(new(0, y, .183f), .018f, 9, 6);
        foreach (Side side in Side.Both)
            draft.Shape.Tube(7, 7, [new(side.Sign * .052f, .82f, .140f), new(side.Sign * .058f, .68f, .176f), new(side.Sign * .066f, .54f, .166f)], [.009f, .009f, .009f]);
        // Above .45 the cloth is held by the hips; below it BeltAndSkirt.Hem chooses the bone, so
        // the waist stays put while the lower edge moves.
        draft.On(Bone.Hips).Paint(Colour.Lighter(brocade, .12f), brocade * new Vector3(.60f, .46f, .62f), .15f)
            .Lathe(new LatheShape(1.05f, 1, .08f, 8), 32, 6, new(.205f, .345f), new(.235f, .350f), new(.205f, .43f), new(.172f, .55f), new(.15f, .58f)).Rebind(p => p.Y > .45f ? Bone.Hips : BeltAndSkirt.Hem(p));
        // Repeats the skirt's shape and its 32 segments so that the ripples match, with a radius
        // of .244 against .235 to lie outside. It ends at .368, below the cut at .45, so Hem alone
        // binds it as it binds the cloth beneath.
        draft.Shape.Paint(gold, c.Trim * .65f, .8f).Lathe(new LatheShape(1.05f, 1, .08f, 8), 32, 3, new(.225f, .338f), new(.244f, .348f), new(.225f, .368f)).Rebind(BeltAndSkirt.Hem);
        draft.On(Bone.Hips).Paint(gold, c.Trim * .65f, .8f).Lathe(new LatheShape(1.04f, .97f, Straight: true), 20, 3, new(.17f, .520f), new(.196f, .525f), new(.196f, .572f), new(.17f, .577f));
        draft.Shape.Paint(Colour.Lighter(c.Glow, .25f), c.Glow, .7f, .4f).Ball(new(0, .548f, .196f), new Vector3(.034f, .028f, .016f), 10, 6);
        foreach (Side side in Side.Both)
        {
            // The lathe turns around the centre line, so the stocking is made there and then moved
            // out to its leg.
            draft.On(side.Shin).Paint(c.Pale, c.Pale * .8f).Lathe(13, 4, new(.086f, .07f), new(.094f, .18f), new(.102f, .262f), new(.08f, .272f)).Move(new Vector3(side.Sign * .108f, 0, 0));
            // Slightly larger than the bare foot that Limb draws later, .098 against .085 across,
            // so the shoe hides it.
            draft.On(side.Foot).Paint(Colour.Lighter(velvet, .1f), velvet * .6f, .5f).Ball(new(side.Sign * .115f, .060f, .055f), new Vector3(.098f, .066f, .155f), 14, 8);
            draft.Shape.Paint(gold, c.Trim * .65f, .8f).Ball(new(side.Sign * .115f, .115f, .135f), .026f, 9, 6);
        }
    }

    /// <summary>
    /// Draws one arm and one leg, for both forms. Without a person, joints, fists and feet grow by
    /// 1.22, and cuffs are added at the end.
    /// </summary>
    private static void Limb(UnitDraft draft, Side side, Vector3 skin)
    {
        float s = side.Sign, large = draft.Spec.Person is null ? 1.22f : 1;
        GeometryBuilder shape = draft.Shape.Paint(skin, skin * .75f);
        // Upper arm and forearm are one tube, shared out by height: the points at .84 and .77 go
        // to the arm, .66 and .54 to the forearm. The elbow bends without a seam.
        shape.Tube(12, 9, [new(s * .12f, .84f, 0), new(s * .20f, .77f, 0), new(s * .24f, .66f, 0), new(s * .285f, .54f, 0)], [.05f, .062f * large, .055f, .06f * large]).Rebind(p => p.Y > .67f ? side.Arm : side.Fore);
        draft.On(side.Hand).Ball(new(s * .292f, .49f, .01f), .075f * large, 12, 8);
        shape.Tube(12, 8, [new(s * .09f, .50f, 0), new(s * .10f, .34f, .01f), new(s * .11f, .06f, .01f)], [.08f * large, .078f * large, .06f]).Rebind(p => p.Y > .28f ? side.Leg : side.Shin);
        draft.On(side.Foot).Ball(new(s * .115f, .055f, .05f), new Vector3(.085f, .055f, .14f) * large, 12, 7);
        if (draft.Spec.Person is not null) return;
        Vector3 wrap = draft.Colours.Leather;
        // Made at the origin, tilted, then carried to the wrist. The left matrix acts first; in
        // the other order the tilt would swing the cuff around the origin and away from the arm.
        draft.On(side.Fore).Paint(wrap, wrap * .62f, .2f).Lathe(13, 3, new(.060f, -.035f), new(.086f, -.025f), new(.086f, .035f), new(.060f, .045f))
            .Move(GeometryBuilder.Turn(0, 0, s * 17) * Matrix4x4.CreateTranslation(s * .268f, .585f, 0));
    }

    /// <summary>
    /// Adds what the element calls for, and runs only without a person. The local functions at the
    /// end share draft, wood and leaf, so those colours must be set before the switch.
    /// </summary>
    private static void Trade(UnitDraft draft, Vector3 skin)
    {
        UnitColours c = draft.Colours;
        Vector3 wood = Colour.Perceptual(.54f, .08f, 55), leaf = Colour.Perceptual(.66f, .16f, 130);
        switch (draft.Spec.Element)
        {
            case Element.Fire: // a chimney sweep, with his hat between the horns
                Vector3 soot = new(.25f, .21f, .27f), ember = Colour.Perceptual(.76f, .19f, 50);
                // This Push stays open until the end of the next statement, so that hat and band
                // tilt as one. Anything put between them would land in the hat's frame.
                draft.On(Bone.Head).Paint(Colour.Lighter(soot, .12f), soot * .7f, .4f).Push(new Vector3(0, 1.425f, .01f), -6, 0, 7).Lathe(new LatheShape(1, 1, Straight: true), 17, 5, new(.10f, -.01f), new(.165f, 0), new(.102f, .018f), new(.112f, .205f), new(0, .208f));
                draft.Shape.Paint(ember, ember * .8f).Lathe(new LatheShape(1, 1, Straight: true), 17, 2, new(.100f, .030f), new(.112f, .032f), new(.113f, .068f), new(.100f, .070f)).Pop();
                Smudge(new(-.16f, 1.08f, .245f), -34, soot);
                Hold(() =>
                {
                    Pole(draft, wood, .56f);
                    // Ten bristles, 36 degrees apart. Even ones glow and tilt by 68, odd ones are
                    // dark and tilt by 106, which makes two layers of five.
                    for (int i = 0; i < 10; i++)
                        draft.Shape.Paint(ember, soot, .1f, i % 2 == 0 ? .35f : 0).Push(new Vector3(0, .60f, 0), i % 2 == 0 ? 68 : 106, i * 36, 0).Leaf([new(-.052f, 0), new(.052f, 0), new(.040f, .235f), new(-.040f, .235f)], .022f).Pop();
                    // Covers the roots of the bristles and the end of the pole, which stops at
                    // .56, inside the ball's reach of .525 to .675.
                    draft.Shape.Paint(soot, soot * .7f).Ball(new(0, .60f, 0), .075f, 11, 7);
                });
                break;
            case Element.Water: // whatever the last puddle had in it
                Vector3 scales = Colour.Perceptual(.74f, .12f, 195), pale = Colour.Perceptual(.94f, .04f, 100), boots = Colour.Perceptual(.84f, .16f, 92);
                foreach (Side side in Side.Both)
                {
                    draft.On(side.Shin).Paint(Colour.Lighter(boots, .15f), boots * new Vector3(.86f, .68f, .55f), .6f).Lathe(15, 4, new(.095f, .05f), new(.098f, .20f), new(.118f, .25f), new(.08f, .255f)).Move(new Vector3(side.Sign * .11f, 0, 0));
                    // Keeps the boot's paint. At .115 across it encloses the enlarged foot, which
                    // measures .085 * 1.22 = .104.
                    draft.On(side.Foot).Ball(new(side.Sign * .115f, .062f, .055f), new Vector3(.115f, .074f, .185f), 14, 8);
                }
                Hold(() =>
                {
                    draft.Shape.Paint(Colour.Lighter(scales, .25f), scales * new Vector3(.62f, .66f, .82f), .7f).Tube(12, 9, [new(0, -.06f, 0), new(0, .10f, .01f), new(0, .36f, .02f), new(0, .62f, .01f), new(0, .74f, 0)], [.040f, .050f, .125f, .110f, .045f], .62f, 1.15f);
                    // The half turn points the forked fin downward, away from the body of the
                    // fish, which begins just above.
                    draft.Shape.Paint(scales * .8f, scales).Push(new Vector3(0, -.07f, 0), 0, 90, 180).Leaf([new(-.02f, -.03f), new(.02f, -.03f), new(.135f, .135f), new(0, .075f), new(-.135f, .135f)], .020f).Pop();
                    draft.Shape.Push(new Vector3(0, .38f, -.13f), 0, 90, 0).Leaf([new(-.02f, -.12f), new(.115f, -.02f), new(-.02f, .14f)], .018f).Pop();
                    foreach (float s in (ReadOnlySpan<float>)[-1, 1])
                    {
                        draft.Shape.Paint(pale).Ball(new(s * .060f, .625f, .02f), new Vector3(.026f, .042f, .042f), 9, 6);
                        // The pupil reaches .076 + .018 = .094 to the side and the white only .060
                        // + .026 = .086, so the pupil shows in front.
                        draft.Shape.Paint(new(.10f, .07f, .14f), gloss: .6f).Ball(new(s * .076f, .630f, .02f), new Vector3(.018f, .024f, .024f), 8, 5);
                    }
                });
                break;
            case Element.Wood: // branches for horns, and a nest
                Vector3 bark = Colour.Perceptual(.46f, .06f, 55);
                foreach (Side side in Side.Both)
                {
                    float s = side.Sign;
                    // Stands in for the horns that HornsAndEars leaves out. The head bone chosen
                    // here also carries the twigs and leaves below, which choose none themselves.
                    draft.On(Bone.Head).Paint(Colour.Lighter(bark, .2f), bark).Tube(8, 7, [new(s * .12f, 1.41f, .04f), new(s * .21f, 1.55f, .03f), new(s * .19f, 1.69f, 0), new(s * .27f, 1.80f, -.02f)], [.044f, .034f, .026f, .010f]);
                    Twig(new(s * .20f, 1.60f, .02f), s * -58, .17f);
                    Leaf(new(s * .27f, 1.78f, -.02f), s * -20, 1);
                    Leaf(new(s * .33f, 1.67f, .02f), s * -76, .9f);
                }
                Smudge(new(-.17f, 1.09f, .24f), -36, leaf * .8f);
                Hold(() =>
                {
                    draft.Shape.Paint(Colour.Lighter(wood, .15f), bark).Tube(11, 9, [new(0, -.10f, 0), new(.02f, .15f, 0), new(-.02f, .42f, .01f), new(.03f, .68f, 0)], [.034f, .046f, .094f, .115f]);
                    draft.Shape.Paint(Colour.Lighter(wood, .45f), wood).Ball(new(.032f, .685f, 0), new Vector3(.090f, .030f, .090f), 12, 5);
                    Twig(new(.05f, .46f, 0), -54, .20f);
                    Twig(new(-.06f, .36f, 0), 50, .17f);
                    // Leaves sit where twigs end. A twig from (.05, .46), turned -54 and .20 long,
                    // ends near (.21, .58). Moving or turning a twig means working out its leaf
                    // again.
                    Leaf(new(.22f, .58f, 0), -50, 1.1f);
                    Leaf(new(-.19f, .47f, 0), 46, 1);
                });
                break;
            case Element.Light: // a bell that he has taken from somewhere
                Vector3 brass = Colour.Perceptual(.80f, .145f, 84), shine = brass * new Vector3(.62f, .50f, .42f);
                foreach (Side side in Side.Both)
                    draft.On(side.Pad).Paint(Colour.Lighter(brass, .3f), shine, .9f).Lathe(15, 4, new(.135f, -.045f), new(.130f, -.010f), new(.070f, .050f), new(0, .065f)).Move(GeometryBuilder.Turn(0, 0, side.Sign * -24) * Matrix4x4.CreateTranslation(side.Sign * .205f, .865f, 0));
                Hold(() =>
                {
                    Pole(draft, wood, .30f);
                    // The profile rises from the closed end at .27 to the lip at .68, then turns
                    // back inside to .60, so the bell is held mouth upward and looks hollow.
                    draft.Shape.Paint(Colour.Lighter(brass, .3f), shine, .9f).Lathe(18, 7, new(0, .27f), new(.065f, .28f), new(.110f, .40f), new(.135f, .58f), new(.205f, .68f), new(.170f, .69f), new(.05f, .60f));
                    // The clapper, set in the open mouth and rising a little above the lip.
                    draft.Shape.Paint(shine, shine * .6f, .7f).Ball(new(0, .70f, 0), .055f, 10, 7);
                });
                break;
            default: // stained to the elbows, with a quill as long as himself
                Vector3 ink = new(.16f, .11f, .30f), plume = Colour.Perceptual(.90f, .04f, 295), vane = Colour.Perceptual(.60f, .14f, 300);
                Smudge(new(-.17f, 1.08f, .24f), -36, ink);
                Smudge(new(.12f, 1.33f, .225f), 24, ink);
                // The radius of .096 just covers the fist, which Limb made .075 * 1.22 = .0915.
                // Enlarging the fist there would let skin show through the ink.
                foreach (Side side in Side.Both) draft.On(side.Hand).Paint(ink * 1.6f, ink, .5f).Ball(new(side.Sign * .292f, .485f, .01f), .096f, 12, 8);
                Hold(() =>
                {
                    draft.Shape.Paint(plume, ivory * .8f, .2f).Tube(7, 5, [new(0, -.16f, 0), new(0, .25f, 0), new(.03f, .86f, 0)], [.020f, .024f, .008f]);
                    // Two flat vanes cross at right angles, so that the feather does not vanish
                    // when seen edge on.
                    foreach (float turn in (ReadOnlySpan<float>)[0, 90])
                        draft.Shape.Paint(plume, vane, .1f).Push(default, 0, turn, 0).Leaf([new(.012f, .12f), new(.135f, .26f), new(.115f, .38f), new(.150f, .44f), new(.105f, .66f), new(.03f, .90f), new(-.085f, .68f), new(-.110f, .46f), new(-.080f, .42f), new(-.105f, .26f)], .018f).Pop();
                    draft.Shape.Paint(ink, ink, .6f).Ball(new(0, -.17f, 0), new Vector3(.028f, .075f, .028f), 9, 6);
                });
                break;
        }

        // Tools are drawn around their own origin, not in body coordinates, and name no bone. They
        // therefore have to run inside the callback that ClassLook.Hold calls.
        void Hold(Action tool) => ClassLook.Hold(draft, Side.Right, _ => tool());

        // Takes a place on the head in body coordinates and chooses the head bone itself, so it
        // works whatever was drawn before.
        void Smudge(Vector3 at, float around, Vector3 colour) =>
            draft.On(Bone.Head).Paint(colour, colour, glow: .2f).Push(at, 0, around, 20).Leaf([new(-.050f, .012f), new(-.012f, .040f), new(.046f, .022f), new(.052f, -.020f), new(.004f, -.036f), new(-.040f, -.024f)], .012f).Pop();

        // Grows from its starting point; a negative turn leans it toward +X. It chooses no bone,
        // so it serves both the head and the tool in the hand.
        void Twig(Vector3 at, float turn, float length) =>
            draft.Shape.Paint(wood * .9f, wood * .6f).Push(at, 0, 0, turn).Leaf([new(-.022f, 0), new(.022f, 0), new(.006f, length), new(-.006f, length)], .020f).Pop();

        void Leaf(Vector3 at, float turn, float size) =>
            draft.Shape.Paint(Colour.Lighter(leaf, .2f), leaf * .7f).Push(at, 0, 0, turn, size).Leaf([new(0, 0), new(.050f, .055f), new(0, .15f), new(-.050f, .055f)], .016f).Pop();
    }

    /// <summary>
    /// Runs from .16 below the grip up to the given length. Heads of tools are placed by their own
    /// heights and must overlap that end.
    /// </summary>
    private static void Pole(UnitDraft draft, Vector3 wood, float length) =>
        draft.Shape.Paint(Colour.Lighter(wood, .15f), wood * .66f).Tube(8, 4, [new(0, -.16f, 0), new(0, length / 2, 0), new(0, length, 0)], [.028f, .030f, .028f]);

    private static void Club(UnitDraft draft)
    {
        UnitColours c = draft.Colours;
        draft.Shape.Paint(Colour.Perceptual(.52f, .07f, 55), Colour.Perceptual(.36f, .05f, 50))
            .Tube(12, 9, [new(0, -.10f, 0), new(0, .15f, 0), new(0, .45f, 0), new(0, .62f, 0)], [.03f, .04f, .10f, .085f]);
        draft.Shape.Paint(c.Metal, c.Metal * .7f, .7f);
        // Integer division makes two rings of four: i / 4 is 0 for studs 0 to 3 and 1 for 4 to 7.
        // Stud 5 sits at .36 + .13 = .49, and the upper ring is turned by .8 radians, about 46
        // degrees, to fall between the lower studs.
        for (int i = 0; i < 8; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 4 + i / 4 * .8f);
            draft.Shape.Ball(new(cos * .095f, .36f + i / 4 * .13f, sin * .095f), .03f, 8, 6);
        }
    }
}
