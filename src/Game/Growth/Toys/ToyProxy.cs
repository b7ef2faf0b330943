namespace Game.Growth;

/// <summary>The player's toys.</summary>
public sealed class ToyProxy : ArchiveStore<ToyProxy, RTSToyData>
{
    public int ToyCount => Data.ToyDatas.Count();

    public IEnumerable<RTSToyItemData> Toys => Data.ToyDatas.Values();

    /// <summary>The kind of toy whose skill the hero in front was last given; -1 for none.</summary>
    public int CurEquipedToyId { get => Data.EquipedToyId; set => Data.EquipedToyId = value; }

    public RTSToyItemData? GetToy(int instanceId) => Data.ToyDatas.GetValueOrDefault(instanceId);

    public RTSToyItemData? GetToy(int id, int quality) => Toys.FirstOrDefault(toy => toy.Id == id && toy.Quality == quality);

    /// <summary>The kind of the toy that a role carries; -1 for none.</summary>
    public int EquipToyId(int roleId) => CarriedBy(roleId)?.Id ?? -1;

    public int EquipToyQuality(int roleId) => CarriedBy(roleId)?.Quality ?? 1;

    public int EquipToyInstanceId(int roleId) => CarriedBy(roleId)?.InstanceId ?? -1;

    /// <summary>A toy's skill is as good as the toy's quality.</summary>
    public int GetSkillLv(int skillId) =>
        Player.GetInstance().CurrentRoleID is var role && ToyTableDatas.GetToyTemplate(EquipToyId(role))?.SkillId == skillId
            ? EquipToyQuality(role)
            : 1;

    public RTSToyItemData? AddToy(int id, int quality)
    {
        if (!ToyTableDatas.HasToyTemplate(id))
        {
            return null;
        }

        var toy = new RTSToyItemData { Id = id, Quality = quality, InstanceId = Data.ToyInstanceId++ };
        var pool = Rows<ToyAttribute>.All.Where(quirk => quirk.Weight > 0).ToList();
        while (pool.Count > 0 && toy.AttributeIds.Count() < ToySystem.QualityLimit.Length)
        {
            var drawn = WeightedDraw.Pick(pool, quirk => quirk.Weight);
            pool.RemoveAll(quirk => quirk.Type == drawn.Type);
            toy.AttributeIds.Add(drawn.ID);
        }

        return Data.ToyDatas[toy.InstanceId] = toy;
    }

    public void DeleteToy(int instanceId) => Data.ToyDatas.TryRemove(instanceId);

    // Running auras ask for their levels in every frame.
    private RTSToyItemData? CarriedBy(int roleId)
    {
        foreach (var (_, toy) in Data.ToyDatas)
        {
            if (roleId > 0 && toy.RoleId == roleId)
            {
                return toy;
            }
        }

        return null;
    }
}
