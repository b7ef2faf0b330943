namespace Game.Replay;

/// <summary>What a mode with a scene of its own hands to the replay: the stake to show at the end, and its way back.</summary>
public interface IStorySpoils
{
    int Currency { get; }

    /// <summary>What each side has won or lost, the attacker first.</summary>
    ((string Amount, bool IsGain) Attacker, (string Amount, bool IsGain) Defender) Stakes(StoryReport report);

    /// <summary>Posts the message that leads from the replay into the mode.</summary>
    void GoBack();
}
