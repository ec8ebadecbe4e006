/// <summary>Which of two gateways an account has chosen.</summary>
public enum eGateway { SL, GL, None }

public enum eServer { SL, GL }
