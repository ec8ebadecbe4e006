public partial class uHeroCommentScorePopup : ISample
{
    void ISample.Fill()
    {
        Init(207);
        OnStarButton(4);
    }
}
