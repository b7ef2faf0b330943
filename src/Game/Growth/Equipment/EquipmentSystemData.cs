/*
 * Loads the equipment rows once per instance and looks them up by id or by type, giving 0 as the
 * bonus of an unknown id.
 */
namespace Game.Growth;

/// <summary>Table "equipment".</summary>
public sealed class EquipmentSystemData : ITableCache
{
    public const string TableName = "equipment";

    /// <summary>
    /// Filled by OfType on the first request for a type; PropGrowthSystem.Any gets an entry of its
    /// own with all pieces.
    /// </summary>
    private readonly Dictionary<int, EquipmentTableData[]> _byType = [];

    /// <summary>By prop id, ascending.</summary>
    public IReadOnlyDictionary<int, EquipmentTableData> EquipmentTableDatas { get; } =
        TableDatas.GetRows(TableName).Select(row => new EquipmentTableData(row)).ToDictionary(piece => piece.id);

    public EquipmentTableData? this[int id] => EquipmentTableDatas.GetValueOrDefault(id);

    public static EquipmentSystemData GetInstance() => TableCache.Get<EquipmentSystemData>();

    /// <summary>
    /// Callers share the cached array, so they must not change it.
    /// </summary>
    public EquipmentTableData[] OfType(int equipmentType) =>
        _byType.TryGetValue(equipmentType, out var pieces) ? pieces : _byType[equipmentType] = Gather(equipmentType);

    public float GetWearingBonus(int equipmentID, int level) => this[equipmentID]?.FirstBonus.Geometric(level) ?? 0;

    /// <summary>
    /// A second bonus without a valid mark counts as 0.
    /// </summary>
    public float GetWearingBonus_1(int equipmentID, int level) =>
        this[equipmentID]?.SecondBonus is { Mark.IsValid: true } bonus ? bonus.Geometric(level) : 0;

    private EquipmentTableData[] Gather(int equipmentType) =>
        [.. EquipmentTableDatas.Values.Where(piece => equipmentType == PropGrowthSystem.Any || piece.type == equipmentType)];
}
