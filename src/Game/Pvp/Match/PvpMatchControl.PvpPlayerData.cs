namespace Proj_pavik;

public sealed partial class PvpMatchControl
{
    /// <summary>The data about a player that the opponent's game gets.</summary>
    public sealed class PvpPlayerData
    {
        public string nickName = "";

        /// <summary>The player's picture, as a row of <see cref="PlayerAvatar"/>.</summary>
        public int avatar;

        /// <summary>Not in use, and always empty.</summary>
        public string avatar_url = "";

        /// <summary>The code of the player's country.</summary>
        public string flag = "";

        /// <summary>The player's score in this kind of match.</summary>
        public int rankScore;

        public int BaseAtk;

        /// <summary>The player's power.</summary>
        public int totalRank;

        /// <summary>The rows of the first two ships of the line-up.</summary>
        public int[] shipIds = [];

        /// <summary>The waves that the player's game has drawn for the match, each as its stage and its index there: "1005_3".</summary>
        public List<string> wavesInfo = [];
    }
}
