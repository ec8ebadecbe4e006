public partial class uHeroCommentScorePopup : ISample
{
    void ISample.Fill() => OnStarButton(4);
}
