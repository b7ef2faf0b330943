namespace Game.Growth;

/// <summary>The relics to choose among; as tips there is one, and nothing can be done with it.</summary>
public sealed class UIRemainDetailModel(List<RemainMember> remains, RemainMember selected, bool isTips = false) : UIModel
{
    public List<RemainMember> remains { get; } = remains;

    public RemainMember selected { get; set; } = selected;

    public bool DisplayTipsPanel => isTips;
}
