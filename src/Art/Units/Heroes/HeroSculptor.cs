using Art.Meshes;

namespace Art.Units.Heroes;

/// <summary>Puts a hero together: body, clothes by class, hair, headwear and weapons.</summary>
internal static class HeroSculptor
{
    public static void Sculpt(UnitDraft draft)
    {
        UnitSpec spec = draft.Spec;
        draft.Face = draft.Pick(1, FaceStyle.Round, FaceStyle.Keen, FaceStyle.Calm);
        draft.Body = (spec.Build ?? ClassLook.BuildFor(draft)) switch
        {
            BodyBuild.Broad => BodyShape.Broad,
            BodyBuild.Tall => BodyShape.Tall,
            _ => BodyShape.Slim,
        };
        Outfit outfit = ClassLook.OutfitOf(spec.Class);
        Headwear headwear = spec.Headwear ?? ClassLook.HeadwearFor(draft);

        Head.Sculpt(draft, draft.Colours.Skin);
        Torso.Sculpt(draft, outfit);
        Lower.Sculpt(draft, outfit);
        Limbs.Sculpt(draft, outfit);
        if (ClassLook.HasCape(draft)) Cape.Sculpt(draft, outfit);
        Hats.Sculpt(draft, headwear);
        Hair.Sculpt(draft, spec.Hair ?? ClassLook.HairFor(draft), Hats.CoverHair(headwear));
        ClassLook.Arm(draft);

        draft.Moves = ClassLook.MovesOf(spec.Class);
        if (outfit == Outfit.Robe) draft.Stride = .45f;
        draft.Height = Hats.TopOf(headwear);
    }
}
