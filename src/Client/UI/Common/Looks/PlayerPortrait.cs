using Host;
using static Kit;

/// <summary>A player in lists and rows: his hero at the place of his story, in the frame of the hero's tier, with the class in a corner.
/// </summary>
public class PlayerPortrait : Component
{
    private const float Sign = 26;

    [Set] private Image? figure_, home_, frame_, class_;
    private int shown;

    public static Box Look(out PlayerPortrait portrait, float width, float height)
    {
        var look = HeroAtHome.Look(out var figure, out var home, width, height)
            .As(out portrait)
            .Covered(new Box("tier").On("tier1-frame").As(out Image frame))
            .Over(Picture(out var kind, "sword", Sign), Alignment.UpperLeft, inset: 4);
        portrait.figure_ = figure;
        portrait.home_ = home;
        portrait.frame_ = frame;
        portrait.class_ = kind;
        return look;
    }

    public void Show(int skin)
    {
        if (shown == skin) return;
        HeroAtHome.Show(shown = skin, figure_!, home_!);
        var unit = UnitTable.GetData(UnitSkinTable.GetData(skin).Unit);
        Looks.Show(class_!, CommonSprites.GetCardBattleType(unit.eBattleType));
        frame_!.Sprite = CommonSprites.GetCardTierFrameSmall(Math.Max((int)unit.Tier, 1), unit.eSubType == Qel.Shared.SubType.Awake);
    }
}
