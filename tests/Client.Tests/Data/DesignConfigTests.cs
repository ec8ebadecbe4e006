/*
 * Checks how design configs are read: a JSON file is laid over built-in defaults, the shipped
 * configs give usable values, and the language setting falls back where needed. The constructor
 * connects the design data before each test. The first test adds its own asset source before it
 * touches the config, which is kept as one instance once read.
 */
using DesignConfig;
using Host;

namespace Client.Tests.Data;

public class DesignConfigTests : ClientWorld
{
    /// <summary>
    /// Stands in for asset files with a dictionary from path to text. A path without an entry gives
    /// null, as for a missing asset.
    /// </summary>
    sealed class Texts : Dictionary<string, string>, IAssetSource
    {
        public object? Load(string path, Type kind) =>
            TryGetValue(path, out string? text) ? new TextAsset(path, System.Text.Encoding.UTF8.GetBytes(text)) : null;
    }

    public DesignConfigTests() => DesignData.Connect();

    [Fact]
    public void A_file_changes_only_the_values_that_it_names()
    {
        BuiltIn.Add(new Texts
        {
            ["designconfig/globalpropertiesconfig"] = """
                { "coinColor": { "gold": "#102030" }, "roundMoveSpeed": { "add_": -7 }, "battleDamageProperties": { "easingType": "OutBounce" },
                  "battleZoomInEventProperties": { "zoomDatas_": [ { "type_": "Active1", "zoomInTime_": 2 } ] } }
                """
        });
        var config = GlobalPropertiesConfig.Config;

        Assert.Same(config, GlobalPropertiesConfig.Config);
        // The file names gold only, so dia must keep its default.
        Assert.Equal((Color.Hex("102030"), Color.Hex("29CCC7")), (config.coinColor.gold, config.coinColor.dia));
        Assert.Equal((Easing.OutBounce, 2000), (config.battleDamageProperties.easingType, config.battleDamageProperties.maxDamageValue));
        Assert.Equal(2, config.battleZoomInEventProperties.GetZoomData(Qel.Shared.SkillDirection.Active1)?.zoomInTime_);
        // The file asks for -7, but both the property and the field read -5 afterwards: the value
        // is held at a lower limit.
        Assert.Equal((-5, -5), (config.roundMoveSpeed.AddMoveSpeed, config.roundMoveSpeed.add_));
    }

    [Fact]
    public void The_configs_that_come_with_the_game_are_sound()
    {
        Assert.True(CombatHeroesConfig.IsCombatHero(1));
        // Tier 3 awake takes the last colour and tier 7 awake the one at index 6, while tier 0 has
        // no colour of its own and falls back to white.
        Assert.Equal(PaletteColorConfig.Config.CardTierBgColors[^1], PaletteColorConfig.GetCardTierBgColor(3, isAwake: true));
        Assert.Equal(PaletteColorConfig.Config.CardTierBgColors[6], PaletteColorConfig.GetCardTierBgColor(7, isAwake: true));
        Assert.Equal(Color.White, PaletteColorConfig.GetCardTierBgColor(0, isAwake: false));
        Assert.NotEqual(Color.Clear, UIConfig.MailTimeColor.GetRedColor());
        Assert.Equal(0.6f, UIConfig.GetScale("item", "1"));
        Assert.Equal(0.5f, UIConfig.HalfPinPong!.Evaluate(0.75f));
    }

    /// <summary>
    /// With nothing stored the language is English. The undefined value 99 reads back as Korean,
    /// and a known one is kept.
    /// </summary>
    [Theory]
    [InlineData(null, eLocalize.eng)]
    [InlineData((eLocalize)99, eLocalize.kor)]
    [InlineData(eLocalize.jpn, eLocalize.jpn)]
    public void The_language_is_the_stored_one_where_it_has_texts(eLocalize? stored, eLocalize language)
    {
        if (stored is { } value) GlobalDataConfig.Language = value;

        Assert.Equal(language, GlobalDataConfig.Language);
        StringTable.Init(language);
        Assert.NotEqual("", StringTable.GetData(eZorStringType.Login, 3009));
        // The string tables are static, so they are unloaded before another test can see them.
        StringTable.UnloadAll();
    }
}
