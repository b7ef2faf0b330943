using System.Text.Json.Serialization;

namespace Game.Battle;

/// <summary>Data attached to a <see cref="FieldNode"/>. In a field file, "record" names the kind.</summary>
[JsonPolymorphic(TypeDiscriminatorPropertyName = "record")]
[JsonDerivedType(typeof(FieldData), nameof(FieldData))]
[JsonDerivedType(typeof(ConfigComponent), nameof(ConfigComponent))]
[JsonDerivedType(typeof(AreaCommonComp), nameof(AreaCommonComp))]
[JsonDerivedType(typeof(SpawnRule), nameof(SpawnRule))]
[JsonDerivedType(typeof(MonsterSpawn), nameof(MonsterSpawn))]
[JsonDerivedType(typeof(PlaneSpawn), nameof(PlaneSpawn))]
[JsonDerivedType(typeof(CivilianSpawn), nameof(CivilianSpawn))]
[JsonDerivedType(typeof(NormalSpawn), nameof(NormalSpawn))]
[JsonDerivedType(typeof(PartnerSpawn), nameof(PartnerSpawn))]
[JsonDerivedType(typeof(CustomSpawn), nameof(CustomSpawn))]
[JsonDerivedType(typeof(LocationComp), nameof(LocationComp))]
[JsonDerivedType(typeof(BuildingData), nameof(BuildingData))]
public abstract class FieldRecord
{
    [JsonIgnore]
    public FieldNode Node { get; internal set; } = null!;

    // A shallow copy is enough: records replace their lists, they never edit them.
    internal FieldRecord Copy() => (FieldRecord)MemberwiseClone();
}
