/*
 * Puts a panel over the battlefield that counts frames, changes the camera's field of view and
 * switches the lighting of heroes and monsters. Opener waits for the battle's main UI, creates the
 * panel under it, hands it the unit indexes from the table and has OnResetTable print one hero and
 * one monster. The lighting buttons act at once through SetShader, whereas OnSetFov only stores an
 * angle, which OnLateFrame then applies frame by frame.
 */
using System.Collections;
using Host;
using static Kit;

/// <summary>A panel over a battlefield that counts frames and tries out fields of view and the lighting of units.</summary>
[Template("tools/map test")]
public class TestMapSystem : FrameCounter, ILook
{
    /// <summary>
    /// Places in the lists, counted from 0, so the seventh hero and the fourth monster are shown.
    /// </summary>
    private const int ShownHero = 6, ShownMonster = 3;

    // In the order of shaderType.
    private static readonly (float Rim, float Unlit)[] shaderList_ = [(0, 0), (3, 0), (0, 1)];

    public int[] heroComboList_ = [], monsterComboList_ = [];

    [Ui] private QelText heroName_, monsterName_;
    [Ui] private InputField fovValue_;
    /// <summary>
    /// Null until a valid angle is entered; until then the camera is left alone.
    /// </summary>
    private int? fieldOfView;

    public enum shaderType { LightMap, RimLight_LightMap, Mobile_Unlit_LightMapSupport }

    Box ILook.Look() => Panel(
        Fact("frames", out frameCount_), Fact("hero", out heroName_), Fact("monster", out monsterName_),
        Row(Input(out fovValue_, "fov").Grow(), Button(OnSetFov)),
        Grid(2, Button(OnLightMap), Button(OnRimLight), Button(OnMobileLightMap), Button(OnResetTable).Neutral())).Width(340).Height(300);

    public void OnLightMap() => SetShader(shaderType.LightMap);
    public void OnRimLight() => SetShader(shaderType.RimLight_LightMap);
    public void OnMobileLightMap() => SetShader(shaderType.Mobile_Unlit_LightMapSupport);

    /// <summary>For the heroes and monsters who are on the field now.</summary>
    public static void SetShader(shaderType type)
    {
        // The enum value is the index into the table, so RimLight_LightMap, with value 1, gives a
        // rim of 3 and an unlit of 0. A new value needs an entry at the same place.
        var (rim, unlit) = shaderList_[(int)type];
        foreach (
            var body in Renderer
                .All.OfType<ModelRenderer>()
                .Where(static body => body.GetComponentInParent<ZORBattleObject>() is BattleHero or BattleMonster)
        )
        {
            body.SetNumber("rim", rim);
            body.SetNumber("unlit", unlit);
        }
    }

    public void OnResetTable()
    {
        // Needs at least seven heroes and four monsters; with fewer of either, both texts stay as
        // they are.
        if (heroComboList_.Length <= ShownHero || monsterComboList_.Length <= ShownMonster) return;
        (heroName_.text, monsterName_.text) = ($"{heroComboList_[ShownHero]}", $"{monsterComboList_[ShownMonster]}");
    }

    public void OnSetFov()
    {
        // Takes whole degrees from 1 to 179. Text, 0 or 180 are ignored, and an angle set earlier
        // stays in force.
        if (!int.TryParse(fovValue_.Value, out int degrees) || degrees is < 1 or > 179) return;
        if (Camera.Main == null) QelDebug.Log("Not cam");
        else fieldOfView = degrees;
    }

    // The battle's camera sets its own each frame.
    protected override void OnLateFrame()
    {
        if (fieldOfView is { } degrees && Camera.Main != null) Camera.Main.FieldOfView = degrees;
    }

    /// <summary>Shows the panel once the battle has its HUD.</summary>
    public class Opener : Component
    {
        protected override IEnumerator OnStartTask()
        {
            UIBase? hud;
            while ((hud = UIManager.GetUI(eUIType.battle_mainUI)) is not { IsShow: true }) yield return null;
            // The loop ends only with a HUD that exists and is shown, so hud can serve as the
            // parent here.
            var panel = UIManager.CreateUIObject<TestMapSystem>(hud.Transform)!;
            ((UIRect)panel.Transform).AnchoredPosition = new(-450, 40);
            (panel.heroComboList_, panel.monsterComboList_) = (UnitsOf(Qel.Shared.UnitType.Hero), UnitsOf(Qel.Shared.UnitType.Monster));
            // Called after the lists are assigned: they start out empty, and OnResetTable would
            // return without writing anything.
            panel.OnResetTable();
        }

        private static int[] UnitsOf(Qel.Shared.UnitType type) =>
            [.. UnitTable.table_.Values.Where(unit => unit.eType == type).Select(static unit => unit.Index)];
    }
}
