using Host;
using Qel.Shared;

[Pending("ratings and comments of heroes")]
public class uHeroDetail_Comment : UIBase
{
    [Pending("ratings and comments of heroes")]
    public void Init(HeroRating rating) => Pending.Note();

    [Pending("ratings and comments of heroes")]
    public void RefreshRank(float stars) => Pending.Note();

    [Pending("ratings and comments of heroes")]
    public void RefreshList() => Pending.Note();

    [Pending("ratings and comments of heroes")]
    public void ApplyFilter(List<HeroComment>? comments, int sortType) => Pending.Note();
}
