/// <summary>How far something has come that takes several frames.</summary>
public enum eTransaction { none, pending, complete }
