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
                new()
                {
                    PostId = 1,
                    UserId = Qel.Logics.User.MyId,
                    Text = "Never leaves my <b>front</b> line.",
                    LikeCount = 12,
                    DislikeCount = 1,
                    Time = TimeHelper.GetUtcNow(),
                },
            ],
            1
        );
    }
}
