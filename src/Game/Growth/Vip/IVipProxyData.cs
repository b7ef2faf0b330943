namespace Game.Growth;

/// <summary>The saved day stamps of a card's daily gifts.</summary>
public interface IVipProxyData
{
    /// <summary>The last day that has earned a gift.</summary>
    long Day28_VaildDay { get; set; }

    /// <summary>The last day whose gift was collected.</summary>
    long Day28_ReceivedDay { get; set; }

    /// <summary>Runs once when the card is about to end.</summary>
    void OnBuffRemoved()
    {
    }
}
