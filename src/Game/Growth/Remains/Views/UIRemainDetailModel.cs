namespace Game.Growth;

/// <summary>The relics of a cell to choose among; as tips there is one, and nothing can be done with it.</summary>
public sealed class UIRemainDetailModel : UIModel
{
    public UIRemainDetailModel(int cellId)
    {
        remains = remainSystem.GetCellRemains(cellId);
        selectedIndex = Math.Max(0, remains.FindIndex(remainSystem.IsEquipped));
    }

    public UIRemainDetailModel(RemainSystem remainSystem, int remainID)
    {
        this.remainSystem = remainSystem;
        remains = remainSystem.remains.FindAll(remain => remain.id == remainID);
        DisplayTipsPanel = true;
    }

    public RemainSystem remainSystem { get; } = SystemsManager.GetInstance().Remain;

    public List<RemainMember> remains { get; }

    public int selectedIndex { get; set; }

    public bool DisplayTipsPanel { get; }

    public RemainMember selected => remains[selectedIndex];
}
