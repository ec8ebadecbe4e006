/*
 * Ties a pooled object to the table rows of its skin and unit: OnCreateObject stores them with the
 * transform, OnSpawnObject needs that transform, and the getters read the rows or log an error and
 * give a default.
 */
using System.Numerics;
using Host;

/// <summary>Base of objects that show a character model: one skin of one unit.</summary>
public class ZORObject : ZOR<int>
{
    private UnitSkinTable? skinTable_;

    public UnitTable? UnitTable { get; set; }
    public UnitSkinTable? SkinTable => skinTable_;
    public Transform? MyTransform { get; set; }

    public virtual void OnCreateObject(UnitSkinTable skin)
    {
        MyTransform = transform;
        skinTable_ = skin;
        UnitTable = skin.Unit < 0 ? null : UnitTable.GetData(skin.Unit); // some figures are no unit
    }

    public virtual void OnSpawnObject(Vector3 position, Quaternion rotation)
    {
        var place = MyTransform!;
        // DequeueObject hands the object out inactive, so it is placed before it shows.
        place.Position = position;
        place.Rotation = rotation;
        gameObject.SetActive(true);
    }

    public string GetModelName() => skinTable_?.Model ?? Missing(nameof(GetModelName), "");
    public float GetTableScale() => skinTable_?.Scale ?? Missing(nameof(GetTableScale), 1f);
    public int GetKey() => skinTable_ is null ? Missing(nameof(GetKey), poolingKey_) : poolingKey_;
    /// <summary>
    /// Logs an error and gives 0 for a figure whose skin has a negative unit, as OnCreateObject
    /// leaves its UnitTable null.
    /// </summary>
    public int GetName() => UnitTable?.Name ?? Missing(nameof(GetName), 0);
    public int GetTitle() => skinTable_?.Title ?? Missing(nameof(GetTitle), 0);
    public string GetIconName() => skinTable_?.Icon.ToString() ?? Missing(nameof(GetIconName), "");

    private static T Missing<T>(string operation, T value)
    {
        QelDebug.LogError(operation + "() - data nothing");
        return value;
    }
}
