using Art.Meshes;

namespace Art.Units.Heroes;

/// <summary>Puts a hero together: body, clothes by class, hair, headwear and weapons.</summary>
internal static class HeroSculptor
{
    public static void Sculpt(UnitDraft draft)
    {
        UnitSpec spec = draft.Spec;
        Person? person = spec.Person;
        draft.Face = person?.Face ?? Features.FaceFor(draft);
        draft.Body = BodyShape.Of(spec.Build ?? person?.Build ?? ClassLook.BuildFor(draft));
        Outfit outfit = ClassLook.OutfitOf(spec.Class);
        Headwear headwear = spec.Headwear ?? person?.Headwear ?? ClassLook.HeadwearFor(draft);
        Attire? wears = person is null ? ClassLook.AttireFor(draft) : person.Wears;

        Head.Sculpt(draft, draft.Colours.Skin);
        if (spec.Clothes is { } clothes) Costumes.Sculpt(draft, clothes);
        else if (wears is { } attire) Attires.Sculpt(draft, attire);
        else
        {
            Torso.Sculpt(draft, outfit);
            BeltAndSkirt.Sculpt(draft, outfit);
            Limbs.Sculpt(draft, outfit);
        }
        Features.Sculpt(draft);
        PersonalItems.Sculpt(draft);
        if (spec.Clothes is null && wears is null && ClassLook.HasCape(draft)) Cape.Sculpt(draft, outfit);
        Hats.Sculpt(draft, headwear);
        HairStyle hair = spec.Hair ?? person?.Hair ?? ClassLook.HairFor(draft);
        Hair.Sculpt(draft, hair, headwear);
        Finish.Apply(draft, headwear, isBald: hair is HairStyle.Tonsure or HairStyle.Wild && !Hats.CoverHair(headwear));
        if (spec.IsAwakened && spec.Clothes is null) AwakenedLook.Sculpt(draft, headwear);
        ClassLook.Arm(draft);

        draft.Moves = ClassLook.MovesOf(draft);
        if (spec.Clothes is null ? wears is null && outfit == Outfit.Robe : spec.Clothes == Clothes.Gown) draft.Stride = .45f;
        draft.Height = Hats.TopOf(headwear);
    }
}
