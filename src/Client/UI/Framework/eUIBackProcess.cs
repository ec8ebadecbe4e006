/// <summary>A window's answer to the back key.</summary>
public enum eUIBackProcess { pass = 0, done = 1, exit = 3 }
