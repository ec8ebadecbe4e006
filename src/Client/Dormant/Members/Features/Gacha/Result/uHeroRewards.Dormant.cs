/*
 * Announces the AllCardFlip step through GachaNotify and turns no card directly.
 */
using QelNotify;
using Step = QelNotify.GachaNotify.eNotify;

public partial class uHeroRewards
{
    public void OnFlipCards() => GachaNotify.BroadCast(Step.AllCardFlip);
}
