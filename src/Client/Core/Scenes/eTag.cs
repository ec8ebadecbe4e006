public enum eTag
{
    Untagged = -1,
    Hero,
    Wall,
    Enemy,
    explosion,
    HeroDamageEffect,
    MonsterDamageEffect,
    AnimatorEventCamera,
    WorldMapBtnCam,
    Summons,
}
