using System.Text.Json.Serialization;

namespace Game.Battle;

/// <summary>A node for each partner. Not used by play: partners keep their formation around the role's marks.</summary>
public sealed class PartnerSpawn : FieldRecord
{
    [JsonIgnore]
    public IReadOnlyList<FieldNode> points =>
        [.. Enumerable.Range(0, Formation.PartnerSlots).Select(NameOf).Select(Node.Find).OfType<FieldNode>()];

    public void Init()
    {
        for (var slot = 0; slot < Formation.PartnerSlots; slot++)
        {
            Node.Add(new FieldNode(NameOf(slot)));
        }
    }

    private static string NameOf(int slot) => $"partner_{slot}";
}
