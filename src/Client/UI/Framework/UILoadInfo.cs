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
