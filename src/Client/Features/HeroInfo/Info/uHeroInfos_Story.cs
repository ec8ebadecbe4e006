using Host;
using static HeroScreens;
using static Kit;

[Template("uis/kor/lobby/herodetailinfo_story")]
public class uHeroInfos_Story() : HeroTab(uHeroInfos.HeroStory), ILook
{
    private const float PictureWidth = 520;

    [Ui] private QelText textDecs_, textWords_;
    [Ui] private Image home_;

    private int unit_;

    Box ILook.Look() =>
        Column(
                Row(HeroScene(out home_, PictureWidth)).Center(),
                Scroll(Panel(Heading(out textWords_).Sized(Letters.Large).Center(), Paragraph(out textDecs_).Sized(Letters.Large))),
                Buttons(Button(OnRatings, "HeroInfo.ratings").Neutral().WithIcon("chat"))
            )
            .As(out window_);

    public override void Refresh() => ShowUnit(Shown?.HeroUnit ?? 0);

    public void ShowUnit(int unit)
    {
        var row = UnitTable.table_.FindData(unit);
        SetWindow(row is not null);
        if (row is null) return;
        unit_ = unit;
        (textDecs_.text, textWords_.text) = (row.Desc.zorLevelString(), row.Dialog > 0 ? row.Dialog.zorLevelString() : "");
        home_.Sprite = HeroHomes.Scene(unit, row.Skin);
        home_.Transform.Parent!.SceneObject.SetActive(home_.Sprite is not null);
    }

    public void OnRatings() => Qel.Logics.Hero.instance.RequestHeroRating(unit_, update: false);
}
