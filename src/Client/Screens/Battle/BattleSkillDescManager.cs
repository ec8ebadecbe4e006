using Host;

[Pending("the names of skills above those who use them")]
public class BattleSkillDescManager : QelSingleton<BattleSkillDescManager>
{
    [Pending("the names of skills above those who use them")]
    public void StartUp() => Pending.Note();

    [Pending("the names of skills above those who use them")]
    public void ShowSkillDesc(ZORBattleObject unit, int descIndex) => Pending.Note();

    [Pending("the names of effects above those who bear them")]
    public static void ShowEnchantDesc(EnchantDescInfo info) => info.PushSelf();

    public class EnchantDescInfo : QelDataPool<EnchantDescInfo>
    {
        public ZORBattleObject? targetObject;
        public int enchantDescIndex, statsUpDown;
        public Qel.Shared.EffectBone bonePos;
        public string aniClipName = "";
        public Qel.Shared.SkillType conditionMarkType;

        protected override void OnReset() => targetObject = null;
    }
}

[Pending("the name of a skill above its user")]
public class uBattleSkillDesc : QelScenelet;

[Pending("the name of an ultimate skill")]
public class uBattleUltimateSkillTitle : QelScenelet;

[Pending("the name of an enchantment above its bearer")]
public class uBattleEnchantDesc : QelScenelet;
