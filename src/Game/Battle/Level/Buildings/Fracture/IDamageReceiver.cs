namespace Game.Battle;

/// <summary>Hears what happens to the piece on its node.</summary>
public interface IDamageReceiver
{
    /// <param name="weight">The strength that is left: 1 when whole, 0 or less when destroyed.</param>
    void OnDamaged(float weight);

    /// <summary>The piece has left the house, whether it was knocked out, smashed or part of the collapse.</summary>
    void OnKnockedOut();
}
