using Host;
using static Kit;

[Template("uis/kor/lobby/herodetailinfo_story")]
public class uHeroInfos_Story() : HeroTab(uHeroInfos.HeroStory), ILook
{
    [Ui] private QelText textDecs_, textWords_;

    Box ILook.Look() =>
        Column(Panel(Picture("chat", 40), Heading(out textWords_)).Center(), Scroll(Paragraph(out textDecs_).Sized(Letters.Large)))
            .Loose()
            .As(out window_);

    public override void Refresh() => ShowUnit(Shown?.HeroUnit ?? 0);

    public void ShowUnit(int unit)
    {
        var row = UnitTable.table_.FindData(unit);
        SetWindow(row is not null);
        if (row is not null)
            (textDecs_.text, textWords_.text) = (row.Desc.zorLevelString(), row.Dialog > 0 ? row.Dialog.zorLevelString() : "");
    }
}
