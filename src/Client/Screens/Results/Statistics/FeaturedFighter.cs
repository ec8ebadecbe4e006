using Host;
using static Kit;

/// <summary>Who stands out among others, at the place of their battle: whoever has done most there, or their leader.</summary>
public class FeaturedFighter : Component, ILook
{
    public const float Width = 270;
    private const float FigureSize = 464, Raised = 26, WholeSize = 226, WholeRaised = 74, Ground = 56, PlateHeight = 44, HonourHeight = 20;

    [Ui] private Image place_, figure_, crown_, shadow_;
    [Ui] private QelText name_, honour_;
    [Ui] private SceneObject plate_;

    Box ILook.Look() => Place(
            Place(
                    ShopLooks.Shadow()
                        .As(out shadow_)
                        .Hidden()
                        .At(Alignment.LowerCenter, 0, WholeRaised - Ground / 2, WholeSize * 1.04f, Ground),
                    Picture(out figure_).At(Alignment.LowerCenter, 0, Raised, FigureSize, FigureSize)
                )
                .Clipped()
                .Inside(4, 4, 4, 4),
            Column(
                    Note(out honour_).Tint(Theme.Cream).Center().Hidden(),
                    Row(Picture(out crown_, "crown", 24), Value(out name_).Tint(Theme.Gold)).Tight().Center())
                .Flush().On("tooltip").Pad(10, 4).Center().As(out plate_)
                .AtFoot(PlateHeight, 10, 10))
        .On("well")
        .Before(out place_)
        .Width(Width);

    /// <summary>Somebody of any size, as monsters are, who stands there on the ground, with his class beside his name.</summary>
    public void ShowWhole(int unit, string? at)
    {
        Show(unit, 0, isCrowned: false, at);
        var row = UnitTable.GetData(unit);
        Looks.Show(figure_, PictureKinds.Whole.Of(row.Skin));
        figure_.Rect.Hold(Alignment.LowerCenter, 0, WholeRaised, WholeSize, WholeSize);
        shadow_.SceneObject.SetActive(true);
        if (crown_.ShowIf(row.eBattleType != Qel.Shared.BattleType.None)) crown_.Sprite = CommonSprites.GetCardBattleType(row.eBattleType);
    }

    /// <param name="isCrowned">False where nobody did anything.</param>
    /// <param name="at">In place of where the battle is.</param>
    /// <param name="honour">The text that says what for.</param>
    public void Show(int unit, int skin, bool isCrowned, string? at = null, int honour = 0)
    {
        bool isHonoured = isCrowned && honour > 0;
        if (honour_.ShowIf(isHonoured)) honour_.SetSystemString(honour);
        plate_.Rect.SizeDelta = plate_.Rect.SizeDelta with { Y = PlateHeight + (isHonoured ? HonourHeight : 0) };
        var row = UnitTable.GetData(unit);
        Looks.Show(figure_, PictureKinds.Fighter.Of("ready", skin >= 1 ? skin : row.Skin));
        name_.text = row.Name.zorLevelString();
        crown_.SceneObject.SetActive(isCrowned);
        string place =
            at ?? DungeonTable.table_.FindData(Qel.Logics.Dungeon.instance.BattleDungeonIndex)?.DungeonResources ?? "meadow_green";
        Looks.ShowPlace(place_, place, Looks.Undimmed, PictureKinds.TallLandmark);
    }
}
