using Host;
using static HudLooks;

/// <summary>Only the player's own party has titles for its ultimates. Where they stand this names an ally who presents himself: his skill,
/// for whom it is meant, and who he is.</summary>
public class PresenterStrip : Component
{
    private const int AllyText = 60200201;
    private const float Width = 780, Height = 124, Beside = 28, NameFrom = 8, NameHeight = 60, SpeechFrom = 75, SpeechHeight = 36;
    private const float LongestName = 360, FaceSize = 46, FromName = 24;

    [Set] private SceneObject words_ = null!;
    [Set] private QelText skill_ = null!, caster_ = null!;
    [Set] private TargetFaces meant_ = null!;

    private ZORBattleObject? presenter;

    /// <param name="below">From its lower edge.</param>
    public static PresenterStrip Design(SceneObject screen, float below)
    {
        var place = Node(screen, "presenter").At(Alignment.LowerLeft, 0, below, Width, Height);
        var strip = place.AddComponent<PresenterStrip>();
        strip.words_ = Layer(place, nameof(words_)).Hidden();
        Ribbon(strip.words_, "ground", Color.Hex("16305E") with { A = 0.86f }, Mana, fromLeft: true);
        strip.skill_ = Line(nameof(skill_), 50, NameFrom, LongestName, NameHeight);
        strip.skill_.Color = Color.Hex("FFD97A");
        strip.caster_ = Line(nameof(caster_), 26, SpeechFrom, Width - Beside, SpeechHeight);
        strip.meant_ = TargetFaces.Design(strip.words_, FaceSize, nameSize: 26).At(Alignment.UpperLeft, 0, 0, 0, 0);
        return strip;

        QelText Line(string name, float size, float from, float width, float height) =>
            Words(strip.words_, name, size, at: Alignment.MiddleLeft).At(Alignment.UpperLeft, Beside, from, width, height);
    }

    protected override void OnLateFrame()
    {
        var now = CutsceneCameraActorController.instance is { isActive: true, BattleObject: { IsMyMainHero: false } unit } ? unit : null;
        if (now == presenter) return;
        presenter = now;
        var skill = now != null ? now.SkillManager.GetChangedUltimateSkill()?.SkillTable : null;
        words_.SetActive(skill != null);
        if (skill == null) return;
        skill_.SetLevelString(skill.SkillName);
        caster_.text = string.Format(AllyText.zorSystemString(), now!.GetName().zorLevelString());
        meant_.Clear();
        meant_.Show(now.Foresee(skill), new(Beside + MathF.Min(skill_.PreferredWidth, LongestName) + FromName, -NameFrom - NameHeight / 2));
    }
}
