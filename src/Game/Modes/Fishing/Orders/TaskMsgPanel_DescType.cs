namespace Game.Modes.Fishing;

/// <summary>How an order is shown beside the water.</summary>
public enum TaskMsgPanel_DescType
{
    Image = 1,
    Text,
}
