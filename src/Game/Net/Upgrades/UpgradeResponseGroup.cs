using Newtonsoft.Json;

namespace Game.Net;

/// <summary>The objects nested in the version file.</summary>
public static class UpgradeResponseGroup
{
    public sealed class Data
    {
        public Store? app { get; set; }
        public Res? resources { get; set; }
    }

    public abstract class Base
    {
        /// <summary>Whether something newer exists.</summary>
        public bool is_up { get; set; }

        public string ver { get; set; } = "";
    }

    /// <summary>The client in the store.</summary>
    public sealed class Store : Base
    {
        public bool force { get; set; }
        public bool review { get; set; }

        [JsonIgnore]
        public Dictionary<string, string> config { get; set; } = [];
    }

    /// <summary>The asset files; the version has four parts and names their folder.</summary>
    public sealed class Res : Base;
}
