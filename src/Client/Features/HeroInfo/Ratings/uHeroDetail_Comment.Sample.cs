using Host;
using Qel.Helpers;
using Qel.Shared;

public partial class uHeroDetail_Comment : ISample
{
    void ISample.Fill()
    {
        SetHeroInfo(207);
        SetScore(4.25f);
        ApplyFilter(
            [
                Comment(1, "Never leaves my front line.", "제 파티에서 빠진 적이 없어요.", 48),
                Comment(2, "Steals the strength of whoever stands behind, and everybody breathes again.", "뒷줄부터 힘을 훔쳐서 한숨 돌리게 해 줘요.", 31),
                Comment(3, "Bring somebody with a shield, he does the rest.", "방패 든 친구만 있으면 나머지는 알아서 해요.", 17),
                Comment(4, "I still have no idea whose shadow that is.", "저게 누구 그림자인지 아직도 모르겠어요.", 12),
            ],
            (int)eSortType.UserId
        );
    }

    private static HeroComment Comment(int number, string english, string korean, int likes) => new()
    {
        PostId = number,
        UserId = Qel.Logics.User.MyId,
        Text = UILocalization.Localize == eLocalize.kor ? korean : english,
        LikeCount = likes,
        DislikeCount = number / 2,
        Time = TimeHelper.GetUtcNow().AddHours(-7 * number),
    };
}
