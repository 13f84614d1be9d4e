// The list of the ranks' rewards, only to be read.
