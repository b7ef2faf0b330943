/// <summary>The endless tower.</summary>
public interface ITowerMode
{
    int CurrentTowerLayer { get; }

    int RoleCount { get; }

    string TitleText { get; }

    string LayerText { get; }

    void EquipSkill();

    void UnEquipSkill(bool isWon);

    void ReserveCompletedLayerID(int layer);

    /// <summary>Moves up one layer and clears the chosen buffs; false at the top.</summary>
    bool TryClimb();

    /// <summary>Opens the tower's screen, with the climb from one layer to the next (-1 for none) when one was cleared.</summary>
    void ShowMain((int From, int To)? climb);
}
