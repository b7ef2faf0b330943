namespace Game.Roles;

/// <summary>A kind of gear, a page or a button of the hero screens. The feature behind it fills in the rest.</summary>
public sealed class RoleFeature(string systemId, string nameKey, string icon, string viewName = "")
{
    public string SystemId { get; } = systemId;

    public string NameKey { get; } = nameKey;

    /// <summary>The picture of its button, or of its slot while nothing is worn.</summary>
    public string Icon { get; } = icon;

    public string ViewName { get; set; } = viewName;

    /// <summary>Whether there is something to do; asked once a second while the feature is open.</summary>
    public Func<bool> HasNews { get; set; } = () => false;

    /// <summary>In place of <see cref="HasNews"/>, for a feature that may have no more than a video to offer.</summary>
    public Func<RedpointNode.ePointType?>? Point { get; set; }

    /// <summary>What the hero with this id wears; null for nothing.</summary>
    public Func<int, RewardLook?> Worn { get; set; } = _ => null;

    /// <summary>The arguments with which the view opens for the hero with this id.</summary>
    public Func<int, UIModel?> CreateModel { get; set; } = _ => null;

    public bool IsOpen => SystemManagement.IsSystemOpen(SystemId);

    public bool ShowsRedpoint() => GetPoint() != null;

    public RedpointNode.ePointType? GetPoint() => !IsOpen ? null : Point != null ? Point() : RedpointNode.PointFor(HasNews());

    /// <summary>Opens the view; while the feature is locked it says why instead and answers false.</summary>
    public bool Open(int roleID)
    {
        if (!IsOpen)
        {
            UICommonTools.ShowUnlockTips(SystemId);
            return false;
        }

        UIManager.GetInstance().Open(ViewName, CreateModel(roleID));
        return true;
    }
}
