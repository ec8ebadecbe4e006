using System.Collections;
using Qel.Logics;

namespace Qel.View.Action;

/// <summary>A hero of the collection, whether the player has him or not.</summary>
public partial class HeroBook(ViewSystem viewSystem) : HeroStageView(viewSystem, eMainViewType.HeroBookView, eUIType.lobby_HeroDetails)
{
    private const int NoGear = -1;

    /// <summary>The page of the book, and what it shows.</summary>
    public class HeroInfoProperty(long heroId, long equipSerial)
    {
        public long heroId_ = heroId;
        public long equipSerial_ = equipSerial;
        public int unitIndex_;
        public int heroBookGroupIndex_;
        public bool isEvent_;
        public int skinIndex_;
        public int scrollPos_;

        public HeroInfoProperty(int unitIndex, int groupIndex, bool isEvent) : this(unitIndex, groupIndex, 0, isEvent) { }

        public HeroInfoProperty(int unitIndex, int groupIndex, int skinIndex, bool isEvent) : this(unitIndex, groupIndex, 0) =>
            (skinIndex_, isEvent_) = (skinIndex, isEvent);

        public HeroInfoProperty(int unitIndex, int groupIndex, int scrollPos) : this(0L, NoGear) =>
            (unitIndex_, heroBookGroupIndex_, scrollPos_) = (unitIndex, groupIndex, scrollPos);
    }

    public override IEnumerator OnEnter(object? data)
    {
        yield return LoadIcons("herolist_small");
        yield return ShowStage();
        var shown = data as HeroInfoProperty ?? new(0L, NoGear);
        yield return OpenAndWait<uHeroInfos>(null, details =>
            details.InitHeroBook(shown.unitIndex_, shown.heroBookGroupIndex_, shown.isEvent_, shown.skinIndex_, shown.scrollPos_));
        yield return null;
    }

    public override IEnumerator OnEntered(object? data)
    {
        Promotion.PlacementShow("EnterHero");
        yield return base.OnEntered(data);
        yield return null;
    }

    public override object? GetDataOnLeave() => uHeroInfos.GetHeroBookData();
}
