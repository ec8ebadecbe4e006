/*
 * Holds volumes, rates and sound entries as plain fields, which JSON from the built-in texts
 * overwrites when AudioConfig.Config is first read. A name missing from the JSON keeps the value
 * given here, and a name that matches no member makes the read fail, so a renamed field must be
 * renamed in the config file too. The loaded object is shared and kept until the world is reset.
 */
namespace DesignConfig;

/// <summary>Loudness by kind of sound, how often heroes speak, and the sounds that screens play by name.</summary>
public sealed class AudioConfig : ConfigAsset<AudioConfig>
{
    public float BGM_Quality = 0.4f;
    public float Effect_Quality = 1;
    public float UI_Quality = 1;
    public float Skill_Voice_Quality = 1;
    public float Voice_Quality = 0.3f;
    public float Ambience_Quality = 0.7f;
    public float BGM_Ambience_Quality = 0.7f;
    public float Timeline_Sound_Quality = 0.7f;
    public bool Use3DSound = true;
    public bool ListenerAttachToFloor;
    public float Ultimate_Fade_Volume = 0.2f;
    /// <summary>
    /// A None rate goes with the rates of the same prefix, and with the defaults such a group adds
    /// up to 100: 60 + 40 here, 4 * 10 + 60 for the attacks.
    /// </summary>
    public int Active1_Rate = 60;
    public int Active1_None_Rate = 40;
    public int Active2_Rate = 60;
    public int Active2_None_Rate = 40;
    public int Passive_Rate = 60;
    public int Passive_None_Rate = 40;
    public int Attack1_Rate = 10;
    public int Attack2_Rate = 10;
    public int Attack3_Rate = 10;
    public int Attack4_Rate = 10;
    public int Attack_None_Rate = 60;
    public int Dead_Rate = 60;
    public int Dead_None_Rate = 40;
    /// <summary>
    /// JSON fills the existing entry instead of replacing it, so the SoundType given here stays
    /// when the file leaves it out.
    /// </summary>
    public SoundInfo Lobby_BGM_ = new(SoundType.BGM);
    public SoundInfo GuildwarField_BGM = new(SoundType.BGM);
    public SoundInfo BattleVictory_ = new(SoundType.BGM);
    public SoundInfo BattleDefeat_ = new(SoundType.BGM);
    public SoundInfo Button_Common_ = new(SoundType.UI);
    public SoundInfo TabButton_Common_ = new(SoundType.UI);
    public SoundInfo UIOpen_Common_ = new(SoundType.UI);
    public SoundInfo EventPopup_Event_ = new(SoundType.UI);
    public SoundInfo RewardPopup_Event_ = new(SoundType.UI);
    public SoundInfo RewardCheck_Event_ = new(SoundType.UI);
    public SoundInfo Hero_Deploy_ = new(SoundType.UI);
    public SoundInfo Hero_Unseal_ = new(SoundType.UI);
    public SoundInfo Hero_EquipItem_ = new(SoundType.UI);
    public SoundInfo Hero_UnequipItem_ = new(SoundType.UI);
    public SoundInfo EquipItem_Unseal_ = new(SoundType.UI);
    public SoundInfo PVP_Matching_Success_ = new(SoundType.UI);
    public SoundInfo GuildWar_Matching_Success = new(SoundType.UI);
    public SoundInfo InGameUI_Ready_UltimateSkill = new(SoundType.UI);
    public SoundInfo InGameUI_Execute_UltimateSkill = new(SoundType.UI);
    public SoundInfo InGameUI_Execute_ActiveSkill = new(SoundType.UI);
    public SoundInfo InGameUI_Warning = new(SoundType.UI);
    public SoundInfo InGameUI_Warning_Loop = new(SoundType.UI);
    /// <summary>
    /// Starts empty and takes its entries from JSON, keyed by the names of eUISound. Indexing it
    /// with a sound it lacks throws.
    /// </summary>
    public UISoundMap UISounds_ = [];

    /// <summary>
    /// Hands out the dictionary itself, so a change made through it lasts until the config is
    /// loaded again.
    /// </summary>
    public UISoundMap UISounds => UISounds_;

    /// <summary>The names of the sounds that the interface plays by number.</summary>
    public sealed class UISoundMap : Dictionary<eUISound, string>;
}
