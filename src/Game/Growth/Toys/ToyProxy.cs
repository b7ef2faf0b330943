namespace Game.Growth;

/// <summary>The player's toys.</summary>
public sealed class ToyProxy : ArchiveStore<ToyProxy, RTSToyData>
{
    public int ToyCount => Data.ToyDatas.Count();

    public IEnumerable<RTSToyItemData> Toys => Data.ToyDatas.Values();

    public RTSToyItemData? GetToy(int instanceId) => Data.ToyDatas.GetValueOrDefault(instanceId);

    public RTSToyItemData? GetToy(int id, int quality) => Toys.FirstOrDefault(toy => toy.Id == id && toy.Quality == quality);

    public RTSToyItemData? CarriedBy(int roleId) => roleId > 0 ? Toys.FirstOrDefault(toy => toy.RoleId == roleId) : null;

    /// <summary>A toy's skill is as good as the toy's quality.</summary>
    public int GetSkillLv(int skillId) =>
        CarriedBy(Player.GetInstance().CurrentRoleID) is { } toy && Rows<ToyTemplate>.Find(toy.Id)?.SkillId == skillId ? toy.Quality : 1;

    public RTSToyItemData? AddToy(int id, int quality)
    {
        if (Rows<ToyTemplate>.Find(id) == null)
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
}
