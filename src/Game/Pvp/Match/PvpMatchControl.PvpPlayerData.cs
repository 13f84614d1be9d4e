namespace Proj_pavik;

public sealed partial class PvpMatchControl
{
    /// <summary>A player as the other one is told of him.</summary>
    public sealed class PvpPlayerData
    {
        public string nickName = "";

        /// <summary>A row of the avatars.</summary>
        public int avatar;

        /// <summary>Always empty, and never asked for.</summary>
        public string avatar_url = "";

        /// <summary>The code of a country.</summary>
        public string flag = "";

        /// <summary>The score of the mode.</summary>
        public int rankScore;

        public int BaseAtk;

        /// <summary>The power.</summary>
        public int totalRank;

        /// <summary>The rows of the first two ships of the line-up.</summary>
        public int[] shipIds = [];

        /// <summary>The waves to fly, each as its stage and place in it: "1005_3".</summary>
        public List<string> wavesInfo = [];
    }
}
