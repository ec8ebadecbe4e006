using System.Numerics;
using Host;

[Pending("hero models outside battle")]
public class KnightObject : ZORObject
{
    public long heroId;
    public long spiritId;
    public ModelData? modelData;
    public UnitSkinTable? unitSkinTable;

    [Pending("hero models outside battle")]
    public void SetHero(Qel.Objects.Hero hero) => Pending.Note();

    [Pending("hero models outside battle")]
    public void SetHero(UnitTable unit) => Pending.Note();

    [Pending("hero models outside battle")]
    public void SetHero(UnitSkinTable skin) => Pending.Note();

    [Pending("hero models outside battle")]
    public void SetSpirit(Qel.Objects.Spirit spirit) => Pending.Note();

    [Pending("hero models outside battle")]
    public void SetModel(int skinIndex, eLayer layer) => Pending.Note();

    [Pending("hero models outside battle")]
    public void Spawn(Vector3 position, Quaternion rotation) => Pending.Note();

    [Pending("hero models outside battle")]
    public void Spawn(Transform parent, Quaternion rotation) => Pending.Note();

    [Pending("hero models outside battle")]
    public void PlayAnim(eAniPrefix type) => Pending.Note();

    [Pending("hero models outside battle")]
    public void PlayAnim(eAniPrefix type, bool notify, bool notifyAnimEnd) => Pending.Note();

    [Pending("hero models outside battle")]
    public void StopAnim() => Pending.Note();

    [Pending("hero models outside battle")]
    public void PlayHeroDetailTouchAni(bool isForce, bool isPlayVoice, bool isWin) => Pending.Note();

    [Pending("hero models outside battle")]
    public void PlayHeroDetailSkillAni(eAniPrefix type) => Pending.Note();

    [Pending("hero models outside battle")]
    public void PlayGrowthResultAni(bool isSuccess) => Pending.Note();

    [Pending("hero models outside battle")]
    public void ReleaseEffects() => Pending.Note();

    [Pending("hero models outside battle")]
    public override void Release()
    {
        Pending.Note();
        base.Release();
    }
}
