public enum eScene { None, start, intro, login, lobby, battle, loading }
