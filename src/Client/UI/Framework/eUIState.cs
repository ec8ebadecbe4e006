/// <summary>A window is not created (0), created (1), open but hidden (3) or shown (7); the rest only announces changes.</summary>
[Flags]
public enum eUIState { none = 0, create = 1, open = 2, show = 4, hide = 8, close = 16 }
