using System.Text.Json;
using System.Text.Json.Serialization;
using Rendering;

namespace DesignConfig;

/// <summary>
/// How the configs are read: JSON that names only the values that differ from the defaults. The code for it is made with the program, as
/// making it at the start took a while.
/// </summary>
[JsonSourceGenerationOptions(GenerationMode = JsonSourceGenerationMode.Metadata, IncludeFields = true, UseStringEnumConverter = true,
    PreferredObjectCreationHandling = JsonObjectCreationHandling.Populate, UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true, Converters = [typeof(ColorConverter)])]
[JsonSerializable(typeof(AdjustTokenContainer))]
[JsonSerializable(typeof(AudioConfig))]
[JsonSerializable(typeof(BattleSkillConfig))]
[JsonSerializable(typeof(BattleSkillFlagConfig))]
[JsonSerializable(typeof(CombatHeroesConfig))]
[JsonSerializable(typeof(EditionConfig))]
[JsonSerializable(typeof(GachaConfig))]
[JsonSerializable(typeof(GlobalDataConfig))]
[JsonSerializable(typeof(GlobalPropertiesConfig))]
[JsonSerializable(typeof(OptimizationConfig))]
[JsonSerializable(typeof(PaletteColorConfig))]
[JsonSerializable(typeof(RenderingConfig))]
[JsonSerializable(typeof(StringColorConfig))]
[JsonSerializable(typeof(UIConfig))]
[JsonSerializable(typeof(VersionConfig))]
[JsonSerializable(typeof(BattleSkillConfig.ActiveSkillIllustrationProperties.MoveType), TypeInfoPropertyName = "ActiveMoveType")]
[JsonSerializable(typeof(DirectionUpdater.Type), TypeInfoPropertyName = "DirectionType")]
[JsonSerializable(typeof(DissolveElement.Type), TypeInfoPropertyName = "DissolveType")]
[JsonSerializable(typeof(GreyscaleElement.Type), TypeInfoPropertyName = "GreyscaleType")]
[JsonSerializable(typeof(HitMethodType.Type), TypeInfoPropertyName = "HitType")]
[JsonSerializable(typeof(StealthElement.Type), TypeInfoPropertyName = "StealthType")]
internal sealed partial class DesignConfigs : JsonSerializerContext;
