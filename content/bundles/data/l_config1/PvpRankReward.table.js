// A line in the list of the ranks' rewards; only shown.
