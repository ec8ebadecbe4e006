using Host;
using Qel.Shared;
using static Kit;

public partial class uMaze : ILook
{
    /// <summary>The panel about the picked spot; on a wide screen all of it is larger.</summary>
    private const float PanelWidth = 1232, PanelHeight = 150, MostLarger = 1.08f, CrossRoom = 18;

    [Ui] private Transform dungeon_;
    [Ui] private uMazeSpotInfo spotInfo_;
    [Ui] private SceneObject spotPanel_;
    [Ui] private QelText limitedCount_, limitedTitle_;
    [Ui] private QelText[] rewardBoxCounts_;
    [Ui] private uMazeAcquiredSkillInfo acquiredSkillInfo_;
    [Ui] private uCheckContents_Package contentsPackage_Advetising_;
    [Ui] private Button giveupBtn_, autoBtn_, repeatBtn_;

    Box ILook.Look()
    {
        // Clear, but it takes the drags that move the map.
        var map = Box.Backdrop("map");
        map.AddComponent<Image>().Color = Color.Clear;
        dungeon_ = map.Transform;
        rewardBoxCounts_ = new QelText[(int)BoxType.Count];
        return OpenPage(
            Row(
                Row(Picture("compass"), Label(out limitedTitle_), Heading(out limitedCount_)).On("glass").Padded().Hug(),
                Row([
                        .. uMazeBonus.BoxIcons.Select(
                            (icon, kind) => Row(Picture(icon), Value(out rewardBoxCounts_[kind], "count")).Tight().Hug()
                        ),
                    ])
                    .On("glass")
                    .Padded()
                    .Hug(),
                Space(),
                Widget(out acquiredSkillInfo_)).Height(68),
            Space(),
            Row(
                    Button(OnMazeGiveUp).WithIcon("flag").Danger().Height(56).As(out giveupBtn_),
                    Space(),
                    Widget(out contentsPackage_Advetising_).Width(430),
                    Space(),
                    Button(OnContinuousStart).WithIcon("bolt").Height(56).As(out autoBtn_)
                )
                .Aligned(Alignment.LowerLeft)
                .Height(uCheckContents_Package.High),
            Row(
                    Widget(out spotInfo_).Grow(),
                    Column(
                            Button(OnEnter).WithIcon("sword").Main().Height(62),
                            Button(OnContinuousStart).WithIcon("bolt").As(out repeatBtn_)
                        )
                        .Width(170),
                    new Box("corner").Width(CrossRoom)
                )
                .On("window")
                .Padded()
                .Over(Corner(CloseSpotInfo).Size(48), Alignment.UpperRight, inset: -8)
                .Enlarging(PanelWidth, PanelHeight, MostLarger, isWide: true)
                .As(out spotPanel_)
                .Hidden());
    }
}
