namespace Game.Roles;

/// <summary>A still street, as the stage of a full screen.</summary>
public sealed class StreetBackdrop : Widget
{
    /// <summary>How much of the road shows below the pavement.</summary>
    public float Road { get; set; }

    /// <summary>The row of table "land_look" that the street is in; 0 is the player's own land.</summary>
    public int Land { get; set; }

    private StreetBackdropComponents Parts => field ??= StreetBackdropComponents.Bind(this);

    /// <summary>Moves to another land.</summary>
    public void Show(int land)
    {
        Land = land;
        ShowStreet();
    }

    protected override void OnBuilt() => Parts.Town.Bottom = Road;

    protected override void OnActiveInTreeChanged() => ShowStreet();

    private void ShowStreet()
    {
        if (!ActiveInTree)
        {
            return;
        }

        var level = LevelHelper.GetInstance().CurrentEpisodeIDOfMainType;
        var land = Land > 0 ? Land : Math.Max(1, LevelCatalogue.Lands.GetMainLandIDByLevelID(level));
        var layers = Rows<LandLook>.Get(land).Layers;
        Parts.Sky.Show($"{layers}-0-sky");
        Parts.Far.Show($"{layers}-1-far");
        Parts.Middle.Show($"{layers}-2-mid");
        Parts.Near.Show($"{layers}-3-near");
        Parts.Street.Show($"{layers}-4-road");
    }
}
