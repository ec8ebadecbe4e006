/// <summary>Which letters a label was designed with.</summary>
public enum eFontType { Custom, NotoSansBold, NotoSansMedium, DamageFont }

public enum eFontEffect { None, Outline, Shadow }

/// <summary>Whether a label has a second colour for what can't be had or chosen.</summary>
public enum eFontColorActiveType { None, Active }
