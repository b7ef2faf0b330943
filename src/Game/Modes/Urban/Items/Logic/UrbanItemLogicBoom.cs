namespace Game.Modes.Urban;

/// <summary>Blows up everything flammable that touches it, and whatever flammable touches that.</summary>
public sealed class UrbanItemLogicBoom(UrbanItem owner) : UrbanItemLogic(owner)
{
    public override void OnUse(bool isDoubled)
    {
        List<UrbanItem> chain = [Owner];
        for (var i = 0; i < chain.Count; i++)
        {
            var touching = HexGridUtility.GetNeighbors(chain[i].Pos).Select(Map.itemManager.At).OfType<UrbanItem>();
            chain.AddRange(touching.Where(item => item.Config.Ignite == 1).Except(chain).ToList());
        }

        chain.ForEach(item => item.Dying());
    }
}
