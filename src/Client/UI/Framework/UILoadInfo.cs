/// <summary>Says for each kind of window which template it is made from and how the window manager treats it.</summary>
public static partial class UILoadInfo
{
    [Flags]
    public enum ParamFlag
    {
        /// <summary>One window, kept when it is closed.</summary>
        none = 0,
        /// <summary>Closing destroys the window.</summary>
        destroy = 1,
        /// <summary>Each opening makes a new window, which closing destroys.</summary>
        multi = 3,
        /// <summary>A main screen.</summary>
        main = 8,
        /// <summary>Gives way when another main screen opens.</summary>
        close = 16,
        /// <summary>Never counts as the topmost main screen.</summary>
        resources = 32,
        /// <summary>Survives a change of the scene.</summary>
        dontdestroy = 64,
        /// <summary>Keeps its icons while it is closed.</summary>
        hideNotUnload = 128,
    }

    /// <summary>What the classes say with <see cref="WindowAttribute"/>, and the kinds of window that have no class.</summary>
    public static readonly Dictionary<eUIType, Param> uiParam = new(OfClasses())
    {
        [eUIType.lobby_WorldMap] = new("uis/kor/lobby/lobby_worldmap", ParamFlag.main),
        [eUIType.lobby_ItemDetails] = new("uis/kor/lobby/lobby_itemdetails"),
        [eUIType.lobby_GuildPopup_Admin] = new("uis/kor/lobby/lobby_guildpopup_admin"),
        [eUIType.lobby_PVPRankPopup] = new("uis_old/pvp/pvp_rankpopup"),
        [eUIType.battle_BattleDefeat] = new("uis/kor/battle/battledefeat"),
    };

    /// <summary>Nothing for a kind that has no template.</summary>
    public static Param? GetParam(eUIType type) => uiParam.GetValueOrDefault(type);

    public class Param(string uiPath, ParamFlag f = ParamFlag.none)
    {
        public string path => uiPath;
        public ParamFlag flag => f;

        public bool IsDestroy => Has(ParamFlag.destroy);
        public bool IsMulti => Has(ParamFlag.multi);
        public bool IsMain => Has(ParamFlag.main);
        public bool IsClose => Has(ParamFlag.close);
        public bool IsResources => Has(ParamFlag.resources);
        public bool IsDontDestroy => Has(ParamFlag.dontdestroy);
        public bool IsHideNotUnload => Has(ParamFlag.hideNotUnload);

        private bool Has(ParamFlag bits) => (f & bits) == bits;
    }
}

/// <summary>The class's template is this kind of window; the table of windows is made from these marks.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class WindowAttribute(eUIType kind, UILoadInfo.ParamFlag flags = UILoadInfo.ParamFlag.none) : Attribute
{
    public eUIType Kind => kind;
    public UILoadInfo.ParamFlag Flags => flags;
}
